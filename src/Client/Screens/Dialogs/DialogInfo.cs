namespace Orvane;

/// <summary>Registers a dialog class: its name is also its template's path below the dialogs' folder.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DialogManifest(string dialogName, bool isTransparent = false) : Attribute, ITemplateManifest
{
    public string DialogName { get; } = dialogName;
    public string PrefabPath { get; } = SystemDefine.DIALOG_PREFAB_DIR + dialogName;

    /// <summary>No snapshot is taken for its backdrop.</summary>
    public bool IsTransparent { get; } = isTransparent;
}

/// <summary>Describes the dialog to open.</summary>
public class DialogInfo
{
    public DialogInfo(Type dialogType)
    {
        DialogType = dialogType;
        var manifest = dialogType.GetAttribute<DialogManifest>();
        DialogName = manifest?.DialogName;
        PrefabPath = manifest?.PrefabPath;
        IsTransparent = manifest?.IsTransparent ?? false;
    }

    public Type DialogType { get; }
    public string? DialogName { get; }
    public string? PrefabPath { get; }
    public bool IsTransparent { get; }
}

public sealed class DialogInfo<TArgument>(Type dialogType, TArgument argument) : DialogInfo(dialogType)
{
    public TArgument Argument { get; set; } = argument;
}
