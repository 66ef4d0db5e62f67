namespace Zephra.Net;

public sealed class FederationDataObject
{
    /// <summary>The name of the text by which the gateway knows the operation.</summary>
    public string? GraphQLAssetAddress { get; init; }

    /// <summary>An empty text, or an object or map of the variables' names and values.</summary>
    public object Variables { get; init; } = "";
}
