using Orvane.Model.ServerData;

namespace Orvane.Server.Missions;

/// <summary>What the player has done, counted apart for each stretch of time that missions look at.</summary>
sealed class MissionBook
{
    public List<Page> Pages = [];

    /// <summary>Missions whose rewards were received, with the stretch for which this holds.</summary>
    public Dictionary<int, string> Received = [];

    /// <summary>The counts of one stretch: all time, a day, a week, an event.</summary>
    public sealed class Page
    {
        public string Stretch = "";
        public Dictionary<string, int> Counts = [];
    }

    public void Count(IEnumerable<string> stretches, Deed deed, int subject, int times)
    {
        foreach (string stretch in stretches)
        {
            var page = Pages.Find(p => p.Stretch == stretch);
            if (page == null)
                Pages.Add(page = new Page { Stretch = stretch });
            Add(page, Key(deed, 0), times);
            if (subject != 0)
                Add(page, Key(deed, subject), times);
        }
    }

    public int Reached(string stretch, Deed deed, int subject) =>
        Pages.Find(p => p.Stretch == stretch)?.Counts.GetValueOrDefault(Key(deed, subject)) ?? 0;

    /// <summary>Forgets all other stretches.</summary>
    public void Keep(Predicate<string> isKept)
    {
        Pages.RemoveAll(page => !isKept(page.Stretch));
        foreach (var (mission, _) in Received.Where(pair => !isKept(pair.Value)).ToList())
            Received.Remove(mission);
    }

    /// <summary>What was counted under both names is one.</summary>
    public void Rename(string stretch, string name)
    {
        if (stretch == name)
            return;
        if (Pages.Find(p => p.Stretch == stretch) is { } page)
        {
            foreach (var (key, count) in Pages.Find(p => p.Stretch == name)?.Counts ?? [])
                Add(page, key, count);
            Pages.RemoveAll(p => p.Stretch == name);
            page.Stretch = name;
        }
        foreach (int mission in Received.Keys.Where(mission => Received[mission] == stretch).ToList())
            Received[mission] = name;
    }

    static void Add(Page page, string key, int times) =>
        page.Counts[key] = (int)Math.Min((long)page.Counts.GetValueOrDefault(key) + times, int.MaxValue);

    static string Key(Deed deed, int subject) => $"{(int)deed}:{subject}";
}
