using Orvane.Model.Api;

namespace Orvane.Server.Calls;

/// <summary>Why a call is refused. The client knows these numbers.</summary>
public enum Code
{
    Refused = 4000,
    NoPlayer = 4005,
    ForbiddenWord = 4009,
    BadToken = 4015,
    NoBattle = 4022,
    ProductLimit = 4040,
    NoRoom = 4041,
    NicknameTooLong = 4067,
    CommentTooLong = 4068,
    ReceiptUsed = 4081,
    ReceiptOfAnother = 4096,
    PaidJewelsFull = 4097,
    JewelsFull = 4098,
    Suspended = 4099,
    LinkedToAnother = 4103,
    Maintenance = 5001,
    Redirect = 5002,
    ClientOutOfDate = 5003,
    DataOutOfDate = 5004,
}

/// <summary>Ends a call with a code; nothing that it changed remains.</summary>
sealed class Refusal(Code code, string message = "") : Exception(message)
{
    public Code Code => code;

    /// <summary>Refuses unless this holds. Most screens stay silent on a refusal, so ask only for what a correct client keeps to.</summary>
    public static void Unless(bool holds, string message, Code code = Code.Refused)
    {
        if (!holds)
            throw new Refusal(code, message);
    }
}

/// <summary>What goes back to the client.</summary>
readonly record struct Reply(int Status, byte[] Body)
{
    public static Reply Refused(Code code, string message = "", string redirectHost = "") =>
        new(
            code == Code.Maintenance ? 503 : 400,
            ApiJson.Write(
                new Error
                {
                    Code = (int)code,
                    Message = message,
                    AssetsVersion = "",
                    MasterVersion = "",
                    RedirectHost = redirectHost,
                }
            )
        );

    /// <summary>The client sends the same request again after these, and expects it to be done then.</summary>
    public static bool IsFinal(Code code) =>
        code is not (Code.BadToken or Code.Maintenance or Code.Redirect or Code.ClientOutOfDate or Code.DataOutOfDate);
}
