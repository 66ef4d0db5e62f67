namespace Zephra.Net;

/// <summary>Where the next page of a list begins that is not numbered.</summary>
public sealed record ServiceResponseCursor(string? Id)
{
    public bool HasNextPage => Id is not null;

    public static ServiceResponseCursor GetFromResponseData(HttpResponseData response) =>
        new(response.Headers?.GetValueOrDefault("X-Cursor") is { Length: > 0 } id ? id : null);
}
