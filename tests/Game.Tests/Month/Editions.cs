using Orvane.Content.Making;
using Orvane.Game;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Product = Orvane.Model.Master.ShopProduct;

namespace Orvane.Tests.Month;

/// <summary>
/// The run's own folder of published content. Each edition of its master data changes the price of one product in the weekly shop,
/// and adds another.
/// </summary>
sealed class Editions(string folder)
{
    public readonly record struct Offer(int Id, string Name, int Price);

    const int CHANGED = 3002,
        ADDED = 3_000_000;

    static readonly string assets = Path.Combine("AssetBundles", "Android");

    readonly Publication publication = new(folder);

    public string Folder => folder;

    /// <summary>0 for the content as it was made. The number is a part of the assets' version.</summary>
    public int Latest => publication.Status.AssetsVersion.Split('-') is [_, var number] ? int.Parse(number) : 0;

    /// <summary>The changed and the added product.</summary>
    public static Offer[] OffersOf(int edition) =>
        [new(CHANGED, $"値上げ{edition}", 10 + edition), new(ADDED + edition, $"新入荷{edition}", 100 + edition)];

    /// <summary>Begins with links to the content that all scripts share.</summary>
    public static void Prepare(string folder)
    {
        string made = Places.ContentOn(ScriptClock.Start);
        var status = new Publication(made).Status;
        Link(Places.MadeForScripts, folder, Path.Combine(assets, status.AssetsVersion));
        Link(made, folder, Path.Combine(assets, "masterdata", status.MasterVersion));
        Link(made, folder, Path.Combine("server", status.MasterVersion));
        new Publication(folder).Publish(status);
    }

    /// <summary>Changes the rows that are made for this day. The assets get a new version too, with the same files.</summary>
    public void PublishNext()
    {
        var (old, edition) = (publication.Status, Latest + 1);
        var made = new Publication(Places.ContentOn(Time.DeviceUtcNow.ToLocalTime()));
        var (master, server) = made.LoadTables(made.Status.MasterVersion);
        var changed = master.Get<Product>(CHANGED)!;
        var added = new Product { shop_id = changed.shop_id, rewards = changed.rewards };
        foreach (var (row, offer) in new[] { changed, added }.Zip(OffersOf(edition)))
        {
            (row.id, row.name, row.price) = offer;
            // At the top of the list, however long that has become.
            row.priority = ADDED + edition;
            row.currency = Currency.Aurum;
            row.purchase_limit_type = default;
            row.purchase_limit_count = 0;
        }
        master.Of<Product>().SetObjectArray([.. master.Array<Product>(), added]);

        string assetsVersion = $"{old.AssetsVersion.Split('-')[0]}-{edition}";
        Directory.CreateSymbolicLink(Path.Combine(folder, assets, assetsVersion), old.AssetsVersion.Split('-')[0]);
        string masterVersion = new ContentMaker(folder, default, new Progress(TextWriter.Null, isLog: true)).PublishMaster(master, server);
        publication.Publish(new StatusResult { AssetsVersion = assetsVersion, MasterVersion = masterVersion });
    }

    static void Link(string made, string folder, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, path))!);
        Directory.CreateSymbolicLink(Path.Combine(folder, path), Path.Combine(made, path));
    }
}
