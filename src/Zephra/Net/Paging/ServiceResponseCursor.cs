namespace Zephra.Net;

/// <summary>The position of a list's next page, for lists whose pages have no numbers. The id is null after the last page.</summary>
public sealed record ServiceResponseCursor(string? Id)
{
    public bool HasNextPage => Id is not null;

    public static ServiceResponseCursor GetFromResponseData(HttpResponseData response) =>
        new(response.Headers?.GetValueOrDefault("X-Cursor") is { Length: > 0 } id ? id : null);
}
