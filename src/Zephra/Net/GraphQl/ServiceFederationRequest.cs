using System.Security.Cryptography;
using System.Text;

namespace Zephra.Net;

/// <summary>A GraphQL operation whose text the federation gateway keeps; only the operation's id and the variables are sent.</summary>
public abstract class ServiceFederationRequest<T>(bool needsAuthorization)
    : GraphQLRequest<T>(DataModels.Get<DiscoveryDataModel>().GetFederationGateway() + "/graphql", needsAuthorization)
{
    /// <summary>The operation and its variables. Derived classes set them in their constructors.</summary>
    protected FederationDataObject FederationData { get; set; } = new();

    /// <summary>The body that was sent last, for debugging.</summary>
    protected string DebugJson => Encoding.UTF8.GetString(Request.GetBodyBytes() ?? []);

    /// <summary>An id made of the operation's name and a hash of the query's text. Windows and Unix line ends give the same id.</summary>
    protected string GetFileHash(string fileContent) =>
        $"{FederationData.GraphQLAssetAddress}-{Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(fileContent.Replace("\r\n", "\n"))))}";

    private protected override GraphQLQuery CreateQuery() => new()
    {
        Id = FederationData.GraphQLAssetAddress is { } name ? Managers.GraphQLManager.GetQuery(name) : null,
        Variables = FederationData.Variables,
    };
}
