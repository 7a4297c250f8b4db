namespace Orvane.Network;

/// <summary>The error codes that the request queue handles itself.</summary>
public static class ServerCode
{
    public const int MAINTENANCE = 5001,
        REDIRECT = 5002,
        UPDATE_APPLICATION = 5003,
        UPDATE_DATA = 5004;
    public const int NO_PLAYER = 4005,
        NOT_AUTHENTICATED = 4015,
        SUSPENDED = 4099;
}
