namespace Engine;

/// <summary>One sound, recorded several times. What is heard often tires less when no playing is like the last.</summary>
public sealed class Takes
{
    const char MARK = '~';

    /// <summary>After so many seconds of rest the takes begin anew, so that a series that climbs starts at its foot.</summary>
    const double REST = 20;

    readonly List<Cue> takes = [];
    int next;
    double playedAt;

    /// <summary>The name under which a sheet holds a take, counted from 0: "se_jump", "se_jump~2", "se_jump~3".</summary>
    public static string NameOf(string cueName, int take) => take == 0 ? cueName : $"{cueName}{MARK}{take + 1}";

    internal static string CueOf(string takeName) => takeName.Split(MARK)[0];

    internal void Add(Cue take) => takes.Add(take);

    internal Cue Next()
    {
        if (Time.Real > playedAt + REST)
            next = 0;
        playedAt = Time.Real;
        return takes[next++ % takes.Count];
    }
}
