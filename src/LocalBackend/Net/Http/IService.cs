namespace LocalBackend.Net;

/// <summary>A service with its endpoints. The discovery document has one entry for it.</summary>
internal interface IService
{
    /// <summary>Name of the service in the discovery document, in small letters. The paths of its endpoints begin with it.</summary>
    string Id { get; }

    void Map(Routes routes);

    /// <summary>Address of the service for the discovery document.</summary>
    string Endpoint(string serverAddress) => $"{serverAddress}/{Id}";
}
