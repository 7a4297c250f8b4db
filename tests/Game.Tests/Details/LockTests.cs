/*
 * Describes the locking of a weapon to the shared Payment check, which is given the way to the
 * button, the sign of success and the expected change in the player's record.
 */
using Orvane.Model.Api;

namespace Orvane.Tests.Details;

public sealed class LockTests
{
    /// <summary>
    /// Prepare unlocks each weapon, so the dialog offers LockButton and the measured count starts
    /// from 0.
    /// </summary>
    [Fact]
    public void A_piece_is_locked_once_under_every_fault() =>
        new Payment
        {
            Path = ApiPath.PLAYER_WEAPON_LOCK,
            Reach = """
                tap "編成"
                tap equipmentButton
                pane EquipmentListPane
                tap WeaponThumbnail
                dialog WeaponDetailDialog
                """,
            Confirm = "LockButton",
            Succeeded = "see UnlockButton",
            Prepare = call => call.Player.Gear.Weapons.ForEach(piece => piece.Lock = false),
            Measure = player => [player.Gear.Weapons.Count(piece => piece.Lock)],
            Change = _ => [1],
        }.Check();
}
