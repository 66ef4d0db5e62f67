namespace Zephra.Net;

public sealed class FederationDataObject
{
    /// <summary>The name of the resource file that holds the operation's id at the gateway.</summary>
    public string? GraphQLAssetAddress { get; init; }

    /// <summary>An object or a dictionary with the variables by name, or an empty string if there are none.</summary>
    public object Variables { get; init; } = "";
}
