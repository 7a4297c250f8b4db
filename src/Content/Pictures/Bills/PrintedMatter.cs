using Orvane.Model.Master;

namespace Orvane.Content.Pictures.Bills;

/// <summary>What the theatre prints: posters, the pages of the draws, sheets for daily stamps and leaflets that explain.</summary>
static class PrintedMatter
{
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [.. GachaPages.Sheets(tables), .. Posters.Sheets(tables), .. LoginStages.Sheets(tables), .. Leaflets.Sheets(tables)];
}
