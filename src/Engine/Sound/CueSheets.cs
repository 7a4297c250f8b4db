namespace Engine;

/// <summary>The cue sheets that sources can play from.</summary>
public sealed class CueSheets
{
    readonly List<CueSheet> sheets = [];
    readonly HashSet<string> missing = [];

    public CueSheet? Find(string name) => sheets.Find(s => s.Name == name);

    /// <summary>The cue of that sheet, or without a sheet name the first cue of that name.</summary>
    public Cue? Find(string sheetName, string cueName) =>
        sheetName != "" ? Find(sheetName)?.Find(cueName) : sheets.Select(s => s.Find(cueName)).FirstOrDefault(c => c != null);

    /// <summary>A sheet of the same name gives way.</summary>
    public void Add(CueSheet sheet)
    {
        Remove(sheet.Name);
        sheets.Add(sheet);
    }

    /// <summary>What plays from the sheet plays on.</summary>
    public void Remove(string name) => sheets.RemoveAll(s => s.Name == name);

    /// <summary>Names a cue that stays silent in the log, once. While no sheet has any sound, all do, and none is named.</summary>
    internal void ReportMissing(string sheetName, string cueName)
    {
        if (cueName == "" || sheets.TrueForAll(sheet => sheet.IsEmpty) || !missing.Add(cueName))
            return;
        string reason = sheetName == "" ? "no loaded sheet has it" : $"its sheet \"{sheetName}\" is not loaded, or lacks it";
        Log.Warning($"The cue \"{cueName}\" is silent: {reason}.");
    }
}
