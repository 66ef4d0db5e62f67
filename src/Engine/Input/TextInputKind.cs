/*
 * Tells which properties of a TextInput its constructor has filled.
 */
namespace Engine.Input;

public enum TextInputKind
{
    Typed,
    KeyPress,
    Composition,
}
