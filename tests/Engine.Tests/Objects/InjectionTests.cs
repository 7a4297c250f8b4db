/*
 * Checks how a Context fills [Inject] fields, for the project as a whole and for a view with an
 * installer of its own. ProjectInstaller binds two services that need each other; ViewInstaller
 * binds the pages of one view and the Pages service that gathers them. Reader sits below the view
 * and takes from both.
 */
namespace Engine.Tests;

public class InjectionTests : IDisposable
{
    /// <summary>
    /// Static because the context makes the services, which hold no reference to the test; the
    /// constructor empties it so that a test sees only its own entries.
    /// </summary>
    static readonly List<string> told = [];
    readonly Stage stage = new();

    public InjectionTests() => told.Clear();

    public void Dispose() => stage.Dispose();

    class First : IInitializable
    {
        [Inject]
        public Second second = null!;

        public void Initialize() => told.Add("first");
    }

    class Second : IInitializable, IDisposable
    {
        [Inject]
        public First first = null!;

        public void Initialize() => told.Add("second");

        public void Dispose() => told.Add("second gone");
    }

    interface IPage;

    class Page : Component, IPage;

    class Pages
    {
        [Inject]
        public Page[] all = [];
    }

    class ProjectInstaller : Installer
    {
        protected override void InstallBindings()
        {
            // Second is bound before First, so it is initialized first, although First is the one
            // bound as eager.
            Bind.Single<Second>().WithInterfaces();
            Bind.Single<First>().Eager();
        }
    }

    class ViewInstaller : Installer
    {
        public List<Page> pages = [];

        protected override void InstallBindings()
        {
            foreach (var page in pages)
                Bind.Instance(page).OnlyFor<Pages>();
            Bind.Single<Pages>();
        }
    }

    class Reader : Component
    {
        [Inject]
        public Pages pages = null!;

        [Inject]
        public First first = null!;

        /// <summary>
        /// Pages are bound only for the Pages service, so this stays null; Optional makes that
        /// acceptable.
        /// </summary>
        [Inject(Optional = true)]
        public Page? hidden;
    }

    [Fact]
    public void Services_may_know_each_other_and_start_in_the_order_of_binding()
    {
        var context = Context.InstallProject(new ProjectInstaller());
        context.StartServices();
        var first = context.Resolve<First>();
        Assert.Same(first, first.second.first);
        Assert.Equal(["second", "first"], told);
    }

    [Fact]
    public void A_view_brings_its_own_context_and_asks_the_project_for_the_rest()
    {
        Context.InstallProject(new ProjectInstaller());
        var template = new GameObject("view");
        template.Add<ViewInstaller>().pages.AddRange([template.Add<Page>(), template.Add<Page>()]);
        var child = new GameObject("child");
        child.Add<Reader>();
        child.SetParent(template, false);

        var view = GameObject.Instantiate(template);
        var reader = view.GetInChildren<Reader>()!;

        // The installer's list was filled with the template's pages, yet the reader gets those of
        // the copy, in tree order.
        Assert.Equal(view.AllInChildren<Page>(), reader.pages.all);
        Assert.Null(reader.hidden);
        Assert.Same(Context.Project.Resolve<First>(), reader.first);
        Assert.Null(Context.Project.TryResolve<Pages>());
    }
}
