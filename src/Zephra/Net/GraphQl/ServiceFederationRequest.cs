using System.Security.Cryptography;
using System.Text;

namespace Zephra.Net;

/// <summary>An operation whose query the federation gateway keeps; only its id and the variables are sent.</summary>
public abstract class ServiceFederationRequest<T>(bool needsAuthorization)
    : GraphQLRequest<T>(DataModels.Get<DiscoveryDataModel>().GetFederationGateway() + "/graphql", needsAuthorization)
{
    /// <summary>Set by the constructor of the derived class.</summary>
    protected FederationDataObject FederationData { get; set; } = new();

    /// <summary>The body that was sent last, to look at.</summary>
    protected string DebugJson => Encoding.UTF8.GetString(Request.GetBodyBytes() ?? []);

    /// <summary>An id that the gateway can make of a query's text too, whichever line ends it has.</summary>
    protected string GetFileHash(string fileContent) =>
        $"{FederationData.GraphQLAssetAddress}-{Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(fileContent.Replace("\r\n", "\n"))))}";

    private protected override GraphQLQuery CreateQuery() => new()
    {
        Id = FederationData.GraphQLAssetAddress is { } name ? Managers.GraphQLManager.GetQuery(name) : null,
        Variables = FederationData.Variables,
    };
}
