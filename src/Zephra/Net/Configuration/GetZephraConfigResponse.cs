namespace Zephra.Net;

/// <summary>The framework configuration as it is published.</summary>
public sealed class GetZephraConfigResponse
{
    public List<SimpleSetting> CoreConfig { get; set; } = [];
}
