namespace Orvane.Model.Master;

/// <summary>What all things in the bag have in common.</summary>
public abstract class ItemModel : MasterModel
{
    public string name = "",
        flavor_text = "";
    public int icon;

    internal override RowStream Fields(RowStream s) => s.Field(ref name).Field(ref flavor_text).Field(ref icon);
}

/// <summary>Items that may run out.</summary>
public abstract class ExpiringItemModel : ItemModel
{
    public int max_quantity,
        expired_at,
        sort_order;

    internal override RowStream Fields(RowStream s) => base.Fields(s).Field(ref max_quantity).Field(ref expired_at).Field(ref sort_order);
}

public abstract class GeneralResourceBase : ItemModel;

/// <summary>Jewels, aurum, stamina and points: what the player has as a number.</summary>
public sealed class GeneralResource : GeneralResourceBase;

public sealed class GeneralResourceContainer : ArrayContainer<GeneralResource>;

public abstract class GeneralPieceBase : ItemModel
{
    public int selling_price,
        sort_order;

    internal override RowStream Fields(RowStream s) => base.Fields(s).Field(ref selling_price).Field(ref sort_order);
}

/// <summary>Pieces that serve every style of a rarity.</summary>
public sealed class GeneralPiece : GeneralPieceBase;

public sealed class GeneralPieceContainer : ArrayContainer<GeneralPiece>;

public abstract class StaminaPotionBase : ItemModel
{
    public int max_quantity,
        value,
        sort_order;

    internal override RowStream Fields(RowStream s) => base.Fields(s).Field(ref max_quantity).Field(ref value).Field(ref sort_order);
}

/// <summary>A potion that gives back stamina.</summary>
public sealed class StaminaPotion : StaminaPotionBase;

public sealed class StaminaPotionContainer : ArrayContainer<StaminaPotion>;

public abstract class FoodBase : ItemModel
{
    public int max_quantity,
        value,
        required_aurum,
        sort_order;

    internal override RowStream Fields(RowStream s) =>
        base.Fields(s).Field(ref max_quantity).Field(ref value).Field(ref required_aurum).Field(ref sort_order);
}

/// <summary>Food that gives energy for the dojo's training.</summary>
public sealed class Food : FoodBase;

public sealed class FoodContainer : ArrayContainer<Food>;

public abstract class EventPointBase : ExpiringItemModel;

/// <summary>Points gathered in an event and paid in its shop.</summary>
public sealed class EventPoint : EventPointBase;

public sealed class EventPointContainer : ArrayContainer<EventPoint>;

public abstract class GachaTicketBase : ExpiringItemModel;

/// <summary>A ticket that pays for a draw.</summary>
public sealed class GachaTicket : GachaTicketBase;

public sealed class GachaTicketContainer : ArrayContainer<GachaTicket>;

public abstract class QuestKeyBase : ExpiringItemModel;

/// <summary>A key that opens a daily area.</summary>
public sealed class QuestKey : QuestKeyBase;

public sealed class QuestKeyContainer : ArrayContainer<QuestKey>;

public abstract class QuestTicketBase : ExpiringItemModel;

/// <summary>A ticket that a quest costs.</summary>
public sealed class QuestTicket : QuestTicketBase;

public sealed class QuestTicketContainer : ArrayContainer<QuestTicket>;

public abstract class ReturnTicketBase : ItemModel
{
    public int max_quantity,
        sort_order;

    internal override RowStream Fields(RowStream s) => base.Fields(s).Field(ref max_quantity).Field(ref sort_order);
}

/// <summary>A ticket that calls an expedition back.</summary>
public sealed class ReturnTicket : ReturnTicketBase;

public sealed class ReturnTicketContainer : ArrayContainer<ReturnTicket>;
