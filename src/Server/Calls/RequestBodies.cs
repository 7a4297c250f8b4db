using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Orvane.Model.Api;

namespace Orvane.Server.Calls;

// Bodies that have no record of their own among the shared ones.
sealed class StyleRequest { public int StyleId; }
sealed class CommentRequest { public string Comment = null!; }
sealed class PartyNameRequest { public string PartyName = null!; }

/// <summary>How the bodies of all requests are read.</summary>
static class RequestBodies
{
    static readonly JsonSerializerOptions json = ApiJson.OptionsFor(RequestContext.Default);

    public static JsonTypeInfo<T> Info<T>() => (JsonTypeInfo<T>)json.GetTypeInfo(typeof(T));
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, IncludeFields = true,
    IgnoreReadOnlyProperties = true, PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower)]
[JsonSerializable(typeof(PlayerCreateRequest)), JsonSerializable(typeof(PlayerLoginRequest)), JsonSerializable(typeof(PlayerNickName))]
[JsonSerializable(typeof(CommentRequest)), JsonSerializable(typeof(StyleRequest)), JsonSerializable(typeof(LockRequest))]
[JsonSerializable(typeof(PartyUpdateRequest)), JsonSerializable(typeof(PartyNameRequest))]
[JsonSerializable(typeof(InheritableSkillRequest))]
[JsonSerializable(typeof(FacebookCodeLinkRequest)), JsonSerializable(typeof(FacebookCodeSigninRequest))]
[JsonSerializable(typeof(GoogleTokenLinkRequest)), JsonSerializable(typeof(GoogleTokenSigninRequest))]
[JsonSerializable(typeof(GameCenterVerifyInfoLinkRequest)), JsonSerializable(typeof(GameCenterVerifyInfoSigninRequest))]
sealed partial class RequestContext : JsonSerializerContext;
