namespace Engine;

/// <summary>One sound, recorded several times. What is heard often tires less when no playing is like the last.</summary>
public sealed class Takes
{
    const char MARK = '~',
        SERIES_MARK = '^';

    /// <summary>After so many seconds of rest a series that climbs begins at its foot again.</summary>
    const double REST = 20;

    readonly List<Cue> takes = [];
    bool isSeries;
    int next;
    double playedAt;

    /// <summary>The name under which a sheet holds a take, counted from 0: "se_jump", "se_jump~2"; in a series "se_up", "se_up^2".</summary>
    public static string NameOf(string cueName, int take, bool isSeries = false) =>
        take == 0 ? cueName : $"{cueName}{(isSeries ? SERIES_MARK : MARK)}{take + 1}";

    internal static string CueOf(string takeName) => takeName.Split(MARK, SERIES_MARK)[0];

    internal void Add(Cue take, string takeName)
    {
        takes.Add(take);
        isSeries |= takeName.Contains(SERIES_MARK);
    }

    internal Cue Next()
    {
        if (isSeries && Time.Real > playedAt + REST)
            next = 0;
        playedAt = Time.Real;
        return takes[next++ % takes.Count];
    }
}
