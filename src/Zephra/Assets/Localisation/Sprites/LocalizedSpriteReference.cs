/*
 * Pairs a language with its picture; a null Reference leaves the language without one.
 */
namespace Zephra.Assets;

[Authored]
public sealed class LocalizedSpriteReference<T>
{
    public string Language { get; init; } = "";

    public T? Reference { get; init; }
}
