namespace Orvane.Content.Sounds;

/// <summary>Chance that falls the same way in every run: one seed, and the name of what is made.</summary>
static class Dice
{
    public static Random For(int seed, string name)
    {
        uint hash = 2166136261 ^ (uint)seed;
        foreach (char letter in name)
            hash = (hash ^ letter) * 16777619;
        return new Random((int)(hash & int.MaxValue));
    }
}
