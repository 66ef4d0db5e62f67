namespace Zephra.Net;

/// <summary>The reason why a mutation changed nothing; the "error" property of its answer.</summary>
public sealed class GraphqlMutationError
{
    public string? Reason { get; set; }

    public string? Message { get; set; }
}
