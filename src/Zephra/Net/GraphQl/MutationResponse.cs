namespace Zephra.Net;

/// <summary>What most mutations answer.</summary>
public sealed class MutationResponse<T>
{
    public bool Success { get; init; }

    public T? Data { get; init; }

    public GraphqlMutationError? Error { get; init; }
}
