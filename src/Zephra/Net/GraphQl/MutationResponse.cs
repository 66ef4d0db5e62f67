namespace Zephra.Net;

/// <summary>The answer that most mutations give.</summary>
public sealed class MutationResponse<T>
{
    public bool Success { get; init; }

    public T? Data { get; init; }

    public GraphqlMutationError? Error { get; init; }
}
