namespace Zephra.Net;

/// <summary>The framework configuration as the backend publishes it.</summary>
public sealed class GetZephraConfigResponse
{
    public List<SimpleSetting> CoreConfig { get; set; } = [];
}
