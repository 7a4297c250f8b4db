namespace Orvane.Content.Cast;

/// <summary>What a face shows, in the box beside the words as in the small figures.</summary>
public enum Mood
{
    Calm,
    Glad,
    Sad,
    Angry,
    Startled,
}
