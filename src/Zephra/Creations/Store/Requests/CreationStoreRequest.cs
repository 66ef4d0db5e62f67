using Zephra.Net;

namespace Zephra.Creations;

/// <summary>A request to the service that keeps creations.</summary>
public abstract class CreationStoreRequest<T>() : ServiceBaseRequest<T>(DataModels.Get<DiscoveryDataModel>().GetProfileGeneratedContent(), needsAuthorization: true)
{
    /// <summary>An update puts the same in the place of the same.</summary>
    protected override bool IsHarmlessTwice => OnlyReads || Request.Verb == "PUT";

    protected static string TextOf(HttpResponseData response) => ((HttpResponseDataText)response).Text ?? "";

    /// <summary>Sets the address of something that a player has in this game.</summary>
    protected void SetAddress(string verb, string? profileId, params ReadOnlySpan<string?> rest)
    {
        Request.Verb = verb;
        SetPath(["v2", "profiles", profileId, "games", GameConfig.Instance.EnvironmentConfig.GameId, .. rest]);
    }

    protected void SetSignedBody(byte[] bson)
    {
        Request.SetBody(bson);
        Request.RequestHeaderType = "application/bson";
        Request.AddHeader("signature", PgcServiceDataConverter.GenerateSignatureFromBson(bson));
    }
}
