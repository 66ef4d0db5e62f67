namespace Zephra.Net;

/// <summary>Why a mutation changed nothing; stands in its answer as "error".</summary>
public sealed class GraphqlMutationError
{
    public string? Reason { get; set; }

    public string? Message { get; set; }
}
