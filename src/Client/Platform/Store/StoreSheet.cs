using System.Numerics;

namespace Orvane.Purchasing;

/// <summary>
/// The store's payment window, above everything that the game draws. It stands for another program, so it uses none of the game's
/// theme or controls.
/// </summary>
public sealed class StoreSheet : Component
{
    const int CAMERA_DEPTH = 2000;
    const float WIDTH = Canvas.Width,
        HEIGHT = 660,
        MARGIN = 40,
        INNER = WIDTH - 2 * MARGIN,
        SLIDE_SECONDS = 0.25f;

    static readonly Color ink = Color.Hex(0x1F2933),
        faint = Color.Hex(0x66727F),
        rule = Color.Hex(0xE1E6EB),
        accent = Color.Hex(0x1F6FD6);

    RectTransform panel = null!;
    Action? onBuy;
    Action<PurchaseFailureReason>? onFail;
    float age;

    /// <summary>Exactly one of the two callbacks is called.</summary>
    public static StoreSheet Show(ProductMetadata product, Action onBuy, Action<PurchaseFailureReason> onFail)
    {
        var root = new GameObject(nameof(StoreSheet));
        var camera = root.Add<Camera>();
        (camera.Clear, camera.Depth, camera.Layers) = (ClearMode.Nothing, CAMERA_DEPTH, Layer.Outside);
        var sheet = root.Add<StoreSheet>();
        (sheet.onBuy, sheet.onFail) = (onBuy, onFail);

        var screen = GameObject.Ui("Screen").SetParent(root, false);
        screen.Layer = Layer.Outside;
        screen.Rect.SizeDelta = new Vector2(Canvas.Width, Canvas.Height);
        screen.Add<Canvas>().Camera = camera;
        Box(screen, "Shade", 0, 0, 0, 0, Color.Black.WithAlpha(0.55f)).Rect.Stretch();
        sheet.Fill(screen, product);
        Scenes.KeepAlive(root.Place());
        return sheet;
    }

    void Fill(GameObject screen, ProductMetadata product)
    {
        var sheet = Box(screen, "Sheet", 0, 0, WIDTH, HEIGHT, Color.White);
        panel = sheet.Rect;
        panel.AnchorMin = panel.AnchorMax = panel.Pivot = new Vector2(0.5f, 0);
        Slide();

        Box(sheet, "Bar", 0, 0, WIDTH, 76, ink);
        Write(sheet, "おためしストア", 0, 76, 28, Color.White);
        Write(sheet, "お支払いの確認", 0, 76, 22, rule, TextAlignment.MiddleRight);
        Write(sheet, product.Title, 104, 48, 32, ink);
        Write(sheet, product.PriceText, 104, 48, 36, ink, TextAlignment.MiddleRight);
        Write(sheet, "Orvane のアプリ内アイテム", 152, 34, 21, faint);
        Box(sheet, "Rule", MARGIN, 206, INNER, 2, rule);
        Write(sheet, "お支払い方法", 218, 56, 23, faint);
        Write(sheet, "テスト用カード ・・・・ 0000", 218, 56, 23, ink, TextAlignment.MiddleRight);
        Box(sheet, "Notice", MARGIN, 288, INNER, 100, Color.Hex(0xFFF6D6));
        Write(
            sheet,
            "これは練習用のストアです。\n実際のお金が動くことはありません。",
            288,
            100,
            24,
            Color.Hex(0x7A5600),
            TextAlignment.MiddleCenter
        );

        const float HALF = (INNER - 16) / 2;
        AddButton("storeBuyButton", "購入", MARGIN, 420, INNER, accent, Color.White, null);
        AddButton("storeCancelButton", "キャンセル", MARGIN, 528, HALF, rule, ink, PurchaseFailureReason.UserCancelled);
        AddButton(
            "storeDeclineButton",
            "カードの拒否を試す",
            MARGIN + HALF + 16,
            528,
            HALF,
            rule,
            ink,
            PurchaseFailureReason.PaymentDeclined
        );
    }

    void AddButton(string name, string caption, float x, float y, float width, Color color, Color textColor, PurchaseFailureReason? failure)
    {
        var face = Box(panel.GameObject, name, x, y, width, 88, color);
        Write(face, caption, 0, 88, 26, textColor, TextAlignment.MiddleCenter).Rect.Stretch();
        face.Add<Button>().Clicked += () => End(failure);
    }

    protected override void OnUpdate()
    {
        age += Time.UnscaledDelta;
        Slide();
        if (Keyboard.IsHeld(Key.Escape))
            End(PurchaseFailureReason.UserCancelled);
    }

    void Slide() => panel.AnchoredPosition = new Vector2(0, -HEIGHT * MathF.Pow(1 - Math.Min(age / SLIDE_SECONDS, 1), 3));

    void End(PurchaseFailureReason? failure)
    {
        // A second tap that was meant for the game must not pay.
        if (age < SLIDE_SECONDS || onBuy is not { } buy)
            return;
        onBuy = null;
        GameObject.Destroy();
        if (failure is { } reason)
            onFail!(reason);
        else
            buy();
    }

    /// <summary>Places count from the parent's upper left corner.</summary>
    static GameObject Part(GameObject parent, string name, float x, float y, float width, float height)
    {
        var part = GameObject.Ui(name).SetParent(parent, false);
        part.Rect.AnchorMin = part.Rect.AnchorMax = part.Rect.Pivot = Vector2.UnitY;
        part.Rect.AnchoredPosition = new Vector2(x, -y);
        part.Rect.SizeDelta = new Vector2(width, height);
        return part;
    }

    static GameObject Box(GameObject parent, string name, float x, float y, float width, float height, Color color)
    {
        var box = Part(parent, name, x, y, width, height);
        box.Add<Image>().Color = color;
        return box;
    }

    static Text Write(
        GameObject parent,
        string words,
        float y,
        float height,
        float size,
        Color color,
        TextAlignment alignment = TextAlignment.MiddleLeft
    )
    {
        var text = Part(parent, "Label", MARGIN, y, INNER, height).Add<Text>();
        text.Font = Font.Sans;
        (text.Value, text.Size, text.Color) = (words, size, color);
        (text.Alignment, text.IsTarget) = (alignment, false);
        return text;
    }
}
