namespace Zephra.Net;

/// <summary>A page of a list.</summary>
public sealed record ServiceListingResponse<T>(T? Value, bool HasNextPage);
