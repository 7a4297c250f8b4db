using Orvane.Content.Rows;

namespace Orvane.Content.Cast;

/// <summary>Who stars on the page of each draw: shown in its picture, and drawn more often than the others.</summary>
public static class Playbill
{
    public static int[] StarsOf(int gacha) => gacha switch
    {
        GachaRows.Standard => [110103, 210103], GachaRows.Paid => [221711, 220103], GachaRows.Limited => [520103], GachaRows.ByTicket => [410103],
        GachaRows.StepUp => [510103, 120103], GachaRows.StartDash => [310603, 510103], GachaRows.TutorialPage => [221711],
        _ => throw new ArgumentException($"Draw {gacha} has no stars. Name them in {nameof(Playbill)}."),
    };
}
