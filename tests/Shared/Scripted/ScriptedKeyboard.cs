using Engine.Input;

namespace Engine.Testing;

/// <summary>Types for whatever has the focus: <c>Keyboard.Type("hello").Press(Key.Enter)</c>.</summary>
public sealed class ScriptedKeyboard
{
    public ScriptedKeyboard Type(string text)
    {
        App.Input.FeedText(text);
        Script.RunFrames();
        return this;
    }

    public ScriptedKeyboard Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        App.Input.FeedKey(key, down: true, modifiers);
        Script.RunFrames();
        App.Input.FeedKey(key, down: false);
        Script.RunFrames();
        return this;
    }

    /// <summary>Shows the unfinished text of an input method; typing the finished text ends it.</summary>
    public ScriptedKeyboard Compose(string text)
    {
        App.Input.FeedComposition(text, text.Length);
        Script.RunFrames();
        return this;
    }
}
