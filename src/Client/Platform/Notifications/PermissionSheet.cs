using Orvane;

namespace LocalNotification;

/// <summary>The device's question whether the game may send notifications. The back key leaves it unanswered.</summary>
public sealed class PermissionSheet : OutsideSheet
{
    const float FIRST_LINE = 204,
        LINE = 44,
        REMARK = 72;

    public static void Show(NotificationChannel[] channels, Action<bool> onAnswer)
    {
        float end = FIRST_LINE + LINE * channels.Length,
            foot = end + REMARK + 28;
        var sheet = Open<PermissionSheet>("端末の設定", "通知", foot + BUTTON_HEIGHT + MARGIN, static () => { });
        sheet.Write("オルヴェインに通知を許可しますか？", 104, 48, 32, ink);
        sheet.Write("ウィンドウを最小化しているあいだ、デスクトップに届きます。", 152, 34, 21, faint);
        foreach (var (index, channel) in channels.Index())
            sheet.Write($"・{channel.Name}", FIRST_LINE + LINE * index, LINE, 24, ink);
        // The device knows these names only, the game's options others.
        sheet.Write(
            "「運営全体」は、プレゼントの配布など。\n「それ以外」は、スタミナの全回復など。オプションで選べます。",
            end,
            REMARK,
            21,
            faint
        );
        sheet.AddButton("denyButton", "許可しない", MARGIN, foot, HALF, () => onAnswer(false));
        sheet.AddButton("allowButton", "許可", RIGHT_HALF, foot, HALF, () => onAnswer(true), isMain: true);
    }
}
