using Morrowen;
using Orvane.Model.Api;

namespace Orvane.Network;

/// <summary>The device's credentials, kept in the preferences.</summary>
public static class Authentication
{
    static Preferences Store => Preferences.Player;

    public static string GetDeviceId() => Store.GetString(PlayerPrefsKey.DEVICE_ID);

    public static string GetToken() => Store.GetString(PlayerPrefsKey.TOKEN);

    public static long GetTokenExpiration() => Store.GetLong(PlayerPrefsKey.TOKEN_EXPIRATION);

    public static string GetDeviceUUID() => DeviceInfo.GetUUID();

    public static void SetDeviceId(string id)
    {
        Store.SetString(PlayerPrefsKey.DEVICE_ID, id);
        Store.Flush();
    }

    public static void ClearDeviceId() => SetDeviceId("");

    public static void SetToken(string token) => Store.SetString(PlayerPrefsKey.TOKEN, token);

    public static void SetTokenExpiration(long seconds) => Store.SetLong(PlayerPrefsKey.TOKEN_EXPIRATION, seconds);

    public static void ClearToken() => Store.DeleteKey(PlayerPrefsKey.TOKEN);

    public static void ClearTokenExpiration() => Store.DeleteKey(PlayerPrefsKey.TOKEN_EXPIRATION);

    public static void SaveToDataStore(this SigninResponse response)
    {
        SetToken(response.Token);
        SetTokenExpiration(response.NextExpire);
    }

    /// <summary>The next new id, when somebody has to know it before the sign-up.</summary>
    public static string? NextDeviceId { get; set; }

    /// <summary>The stored one, else a new one, which the sign-up stores once it has succeeded.</summary>
    public static string CreateDeviceId() => GetDeviceId() is { Length: > 0 } known ? known : NextDeviceId ?? Guid.NewGuid().ToString();

    public static bool MustSignup => GetDeviceId() == "";

    /// <summary>A token that could run out while a request is under way is renewed first.</summary>
    public static bool MustSignin =>
        GetToken() == "" || GetTokenExpiration() - SystemDefine.HTTP_REQUEST_TIMEOUT < TimeManager.ClientTimeStamp;
}
