/*
 * Carries a type name and its data, both as optional text.
 */
namespace Zephra.Creations;

public sealed class ProcessedUgcItem
{
    public string? TypeName;
    public string? Data;
}
