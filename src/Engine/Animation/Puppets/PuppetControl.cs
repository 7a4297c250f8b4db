using System.Collections;

namespace Engine;

/// <summary>Stands in a template for a figure; builds it when asked. The root appears below it some frames later.</summary>
public sealed class PuppetControl : Component
{
    const int BUILD_FRAMES = 2;

    public PuppetProject? Project;

    TaskHandle? building;
    bool isPaused;

    /// <summary>The figure; none before it is built.</summary>
    public PuppetRoot? Root { get; private set; }

    public void Build()
    {
        if (Project != null && Root == null && building is not { IsRunning: true })
            building = RunTied(Steps(Project));
    }

    IEnumerator Steps(PuppetProject project)
    {
        yield return Wait.Frames(BUILD_FRAMES);
        var figure = new GameObject(project.Name) { Layer = GameObject.Layer };
        Root = figure.Add<PuppetRoot>();
        Root.Assemble(project, GetInParents<PuppetDrawManager>()?.MaterialsOf(project) ?? PuppetRoot.NewMaterials());
        figure.SetParent(GameObject, false);
        Root.Pause(isPaused);
    }

    public void Pause(bool isPaused)
    {
        this.isPaused = isPaused;
        Root?.Pause(isPaused);
    }
}

/// <summary>Lets figures of one kind share their materials, so that they are drawn together.</summary>
public sealed class PuppetDrawManager : Component
{
    readonly Dictionary<PuppetProject, Material[]> materials = [];

    internal Material[] MaterialsOf(PuppetProject project)
    {
        if (!materials.TryGetValue(project, out var table))
            materials[project] = table = PuppetRoot.NewMaterials();
        return table;
    }

    /// <summary>Forgets the figures of the last show.</summary>
    public void Reset() => materials.Clear();
}
