/*
 * Gives shops and gachas their titles by id, through constants that ShopRows and GachaRows own.
 * Both methods answer for any number: an id without a case of its own gets the last title instead
 * of an exception.
 */
namespace Orvane.Content.Rows;

/// <summary>Names that no table carries and only pictures tell.</summary>
public static class Titles
{
    /// <summary>
    /// A new shop is titled "劇場売店" until it gets a case here, placed before the last one.
    /// </summary>
    public static string OfShop(int id) =>
        id switch
        {
            ShopRows.FairShop => "夜祭りの木札屋",
            ShopRows.PharmacyShop => "胡蝶の引きかえ所",
            ShopRows.LaundryShop => "竜の石けん屋",
            _ => "劇場売店",
        };

    /// <summary>
    /// Six gachas are named by their constants; the last title goes to whatever other id is asked
    /// for, so two unlisted gachas would share it.
    /// </summary>
    public static string OfGacha(int id) =>
        id switch
        {
            GachaRows.Standard => "紙の大劇場・常設公演",
            GachaRows.Paid => "金縁の特別席",
            GachaRows.Limited => "七夜かぎりの早替わり",
            GachaRows.ByTicket => "招待状のうけつけ",
            GachaRows.StepUp => "花道五段のぼり",
            GachaRows.StartDash => "はじめての客席",
            _ => "はじめての招待状",
        };
}
