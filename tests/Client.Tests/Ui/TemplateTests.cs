/*
 * Guards the templates that views and dialogs are copied from: their fields must survive copying,
 * and the path in a manifest must lead to a registered template. The constructor registers the
 * templates of the client assembly, and the tests then query the static Templates class.
 */
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests;

public sealed class TemplateTests : IDisposable
{
    readonly Stage stage = new();

    public TemplateTests() => Templates.RegisterAll(typeof(Startup).Assembly);

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A deliberately bad template, with its state in a private list, private fields, an automatic
    /// property and a click callback, which a copy would not carry over.
    /// </summary>
    sealed class Careless : Component
    {
        readonly List<Text> rows = [];
        Text? hidden;
        int count;

        public Text? Property { get; set; }

        public static GameObject Build()
        {
            var button = Buttons.Main("決定");
            button.OnClick(() => { });
            var careless = button.GameObject.Add<Careless>();
            careless.rows.Add(careless.Property = careless.hidden = Label.Body());
            careless.count++;
            return careless.With(careless.hidden).GameObject;
        }
    }

    [Fact]
    public void What_a_copy_would_lose_is_reported() =>
        Assert.Collection(
            Templates.LostFields(Careless.Build()),
            fault => Assert.Contains("StandardButton.waitingClickBinding", fault),
            fault => Assert.Contains("Careless.rows", fault),
            fault => Assert.Contains("Careless.hidden", fault),
            fault => Assert.Contains("Careless.count", fault),
            fault => Assert.Contains("Property", fault)
        );

    [Fact]
    public void No_template_fills_what_a_copy_would_lose() =>
        Assert.Empty(Templates.Paths.SelectMany(path => Templates.LostFields(Templates.Get(path)!)));

    [Fact]
    public void Every_view_and_dialog_has_a_template_at_its_manifest_path()
    {
        ITemplateManifest[] manifests =
        [
            .. TypeExtensions.ManifestsOf<ViewBase, ViewManifest>(),
            .. TypeExtensions.ManifestsOf<DialogBase, DialogManifest>(),
        ];
        // Except leaves the manifest paths that have no template; on failure the message lists
        // them.
        Assert.Empty(manifests.Select(manifest => manifest.PrefabPath).Except(Templates.Paths));
    }
}
