/*
 * Holds one setting, which ZephraConfigLoader passes on as a key and value.
 */
namespace Zephra.Net;

public sealed class SimpleSetting
{
    public string Id { get; set; } = "";

    public object? Value { get; set; }
}
