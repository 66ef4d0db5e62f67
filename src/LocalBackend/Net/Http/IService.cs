namespace LocalBackend.Net;

/// <summary>One entry of the discovery document with all of its endpoints.</summary>
internal interface IService
{
    /// <summary>The discovery id in lower case; the endpoints live below it.</summary>
    string Id { get; }

    void Map(Routes routes);

    /// <summary>What the discovery document says, given the address of the server.</summary>
    string Endpoint(string serverAddress) => $"{serverAddress}/{Id}";
}
