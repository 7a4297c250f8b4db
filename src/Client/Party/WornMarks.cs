using Orvane.Flux;

namespace Orvane.Party;

static class WornMarks
{
    /// <summary>The server marks the pieces that any party wears, so their lists change when a party is saved.</summary>
    public static void UpdateWornMarks(this PlayerDataAction action)
    {
        action.GetWeapons();
        action.GetArmors();
        action.GetAccessories();
    }
}
