namespace Engine.Input;

/// <summary>One step of typing: entered characters, a pressed key, or the unfinished text of an input method.</summary>
public readonly record struct TextInput
{
    public TextInput(string typed)
    {
        Kind = TextInputKind.Typed;
        Text = typed;
    }

    public TextInput(Key key, KeyModifiers modifiers, bool repeated)
    {
        Kind = TextInputKind.KeyPress;
        Key = key;
        Modifiers = modifiers;
        IsRepeated = repeated;
    }

    public TextInput(string composition, int caret)
    {
        Kind = TextInputKind.Composition;
        Text = composition;
        Caret = caret;
    }

    public TextInputKind Kind { get; }

    public string Text { get; } = "";

    public int Caret { get; }

    public Key Key { get; }

    public KeyModifiers Modifiers { get; }

    public bool IsRepeated { get; }
}
