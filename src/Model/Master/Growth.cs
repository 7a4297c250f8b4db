namespace Orvane.Model.Master;

/// <summary>Experience per level, in a column for each rarity; the id is the level.</summary>
public abstract class ExpTableModel : MasterModel
{
    public int B,
        A,
        S,
        SS;

    internal override RowStream Fields(RowStream s) => s.Field(ref B).Field(ref A).Field(ref S).Field(ref SS);
}

public abstract class StyleExpTableBase : ExpTableModel;

/// <summary>Experience of styles.</summary>
public sealed class StyleExpTable : StyleExpTableBase;

public sealed class StyleExpTableContainer : ArrayContainer<StyleExpTable>;

public abstract class WeaponExpTableBase : ExpTableModel;

/// <summary>Experience of weapons.</summary>
public sealed class WeaponExpTable : WeaponExpTableBase;

public sealed class WeaponExpTableContainer : ArrayContainer<WeaponExpTable>;

public abstract class ArmorExpTableBase : ExpTableModel;

/// <summary>Experience of armours.</summary>
public sealed class ArmorExpTable : ArmorExpTableBase;

public sealed class ArmorExpTableContainer : ArrayContainer<ArmorExpTable>;

public abstract class PlayerExpTableBase : MasterModel
{
    public int exp;

    internal override RowStream Fields(RowStream s) => s.Field(ref exp);
}

/// <summary>The experience at which a player rank begins; the id is the rank.</summary>
public sealed class PlayerExpTable : PlayerExpTableBase;

public sealed class PlayerExpTableContainer : ArrayContainer<PlayerExpTable>;

public abstract class MasterLevelExpTableBase : MasterModel
{
    public int exp;

    internal override RowStream Fields(RowStream s) => s.Field(ref exp);
}

/// <summary>The experience at which a master level begins; the id is the level.</summary>
public sealed class MasterLevelExpTable : MasterLevelExpTableBase;

public sealed class MasterLevelExpTableContainer : ArrayContainer<MasterLevelExpTable>;

public abstract class MasterLevelBonusBase : MasterModel
{
    public float power_coefficient,
        od_coefficient;

    internal override RowStream Fields(RowStream s) => s.Field(ref power_coefficient).Field(ref od_coefficient);
}

/// <summary>What a master level adds to attacks; the id is the level.</summary>
public sealed class MasterLevelBonus : MasterLevelBonusBase;

public sealed class MasterLevelBonusContainer : ArrayContainer<MasterLevelBonus>;

public abstract class LimitBreakCostBase : MasterModel
{
    public int ss_aurum,
        s_aurum,
        a_aurum,
        style_piece;

    internal override RowStream Fields(RowStream s) => s.Field(ref ss_aurum).Field(ref s_aurum).Field(ref a_aurum).Field(ref style_piece);
}

/// <summary>The price of one limit break of a style.</summary>
public sealed class LimitBreakCost : LimitBreakCostBase;

public sealed class LimitBreakCostContainer : ArrayContainer<LimitBreakCost>;

public abstract class KakuseiCostBase : MasterModel
{
    public int cost;

    internal override RowStream Fields(RowStream s) => s.Field(ref cost);
}

/// <summary>The price of one awakening of a skill.</summary>
public sealed class KakuseiCost : KakuseiCostBase;

public sealed class KakuseiCostContainer : ArrayContainer<KakuseiCost>;

public abstract class KakuseiMaterialSetBase : MasterModel
{
    /// <summary>One kind of material and how many of it.</summary>
    public sealed class Material : IRecord
    {
        public int type,
            id,
            quantity;

        public RowStream Fields(RowStream s) => s.Field(ref type).Field(ref id).Field(ref quantity);
    }

    public List<Material> materials = [];

    internal override RowStream Fields(RowStream s) => s.Records(materials);
}

/// <summary>The materials of one awakening of a skill.</summary>
public sealed class KakuseiMaterialSet : KakuseiMaterialSetBase;

public sealed class KakuseiMaterialSetContainer : ArrayContainer<KakuseiMaterialSet>;
