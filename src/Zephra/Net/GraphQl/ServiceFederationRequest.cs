namespace Zephra.Net;

/// <summary>An operation whose query the federation gateway keeps; only its id and the variables are sent.</summary>
public abstract class ServiceFederationRequest<T>(bool needsAuthorization)
    : GraphQLRequest<T>(DataModels.Get<DiscoveryDataModel>().GetFederationGateway() + "/graphql", needsAuthorization)
{
    /// <summary>Set by the constructor of the derived class.</summary>
    protected FederationDataObject FederationData { get; set; } = new();

    private protected override GraphQLQuery CreateQuery() => new()
    {
        Id = FederationData.GraphQLAssetAddress is { } name ? Managers.GraphQLManager.GetQuery(name) : null,
        Variables = FederationData.Variables,
    };
}
