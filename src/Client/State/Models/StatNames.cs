/*
 * Gives each stat and resistance a property of its own on whatever implements the matching
 * interface. Each property passes one fixed enum value to the interface's method and stores
 * nothing, so it is as current as the object behind it. Prefixes keep the groups apart on a type
 * that implements several interfaces.
 */
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>The single stats and resistances by their names.</summary>
public static class StatNames
{
    /// <summary>
    /// On an EquippedStyle these include the equipment, on a StyledCharacter they do not, since
    /// each type answers with its own GetStatus.
    /// </summary>
    extension(IStatus values)
    {
        public int Wanryoku => values.GetStatus(Status.Wanryoku);
        public int Tairyoku => values.GetStatus(Status.Tairyoku);
        public int Kiyousa => values.GetStatus(Status.Kiyousa);
        public int Subayasa => values.GetStatus(Status.Subayasa);
        public int Chiryoku => values.GetStatus(Status.Chiryoku);
        public int Seishin => values.GetStatus(Status.Seishin);
        public int Ai => values.GetStatus(Status.Ai);
        public int Miryoku => values.GetStatus(Status.Miryoku);
    }

    /// <summary>
    /// EquippedStyle and StyledCharacter both pass this on to the style, so equipment and levels do
    /// not change it.
    /// </summary>
    extension(IStatusPromotion values)
    {
        public int PromoteWanryoku => values.GetPromotion(Status.Wanryoku);
        public int PromoteTairyoku => values.GetPromotion(Status.Tairyoku);
        public int PromoteKiyousa => values.GetPromotion(Status.Kiyousa);
        public int PromoteSubayasa => values.GetPromotion(Status.Subayasa);
        public int PromoteChiryoku => values.GetPromotion(Status.Chiryoku);
        public int PromoteSeishin => values.GetPromotion(Status.Seishin);
        public int PromoteAi => values.GetPromotion(Status.Ai);
        public int PromoteMiryoku => values.GetPromotion(Status.Miryoku);
    }

    /// <summary>
    /// EquippedStyle does not implement this interface; what its equipment adds is read through
    /// GetEquipmentAdd.
    /// </summary>
    extension(IStatusEffect values)
    {
        public int AddWanryoku => values.GetAdd(Status.Wanryoku);
        public int AddTairyoku => values.GetAdd(Status.Tairyoku);
        public int AddKiyousa => values.GetAdd(Status.Kiyousa);
        public int AddSubayasa => values.GetAdd(Status.Subayasa);
        public int AddChiryoku => values.GetAdd(Status.Chiryoku);
        public int AddSeishin => values.GetAdd(Status.Seishin);
        public int AddAi => values.GetAdd(Status.Ai);
        public int AddMiryoku => values.GetAdd(Status.Miryoku);
    }

    /// <summary>
    /// The same name reaches further by type: a Style gives its base value, a StyledCharacter adds
    /// the level bonuses, and an EquippedStyle adds armor and accessory too.
    /// </summary>
    extension(IAttributeResistance values)
    {
        public int ResistZan => values.GetResist(ResistAttribute.Zan);
        public int ResistDa => values.GetResist(ResistAttribute.Da);
        public int ResistTotsu => values.GetResist(ResistAttribute.Totsu);
        public int ResistNetsu => values.GetResist(ResistAttribute.Netsu);
        public int ResistRei => values.GetResist(ResistAttribute.Rei);
        public int ResistRai => values.GetResist(ResistAttribute.Rai);
        public int ResistYou => values.GetResist(ResistAttribute.You);
        public int ResistInn => values.GetResist(ResistAttribute.Inn);
    }

    /// <summary>
    /// The enum type of the argument selects the GetResist overload, so an EquippedStyle can offer
    /// these beside the attribute resistances.
    /// </summary>
    extension(IStateResistance values)
    {
        public int ResistDoku => values.GetResist(State.Doku);
        public int ResistKurayami => values.GetResist(State.Kurayami);
        public int ResistSutan => values.GetResist(State.Sutan);
        public int ResistMahi => values.GetResist(State.Mahi);
        public int ResistNemuri => values.GetResist(State.Nemuri);
        public int ResistKonran => values.GetResist(State.Konran);
        public int ResistMiryou => values.GetResist(State.Miryou);
        public int ResistKyousenshi => values.GetResist(State.Kyousenshi);
        public int ResistSekika => values.GetResist(State.Sekika);
        public int ResistKizetsu => values.GetResist(State.Kizetsu);
    }
}
