using Engine.Input;

namespace Engine.UI;

/// <summary>Handles the keys in an input field, following the customs of the player's system.</summary>
internal sealed class FieldKeys(InputField field, TextEditor editor, FieldView view)
{
    private float? column;

    private static bool IsMac => App.Platform.Name.StartsWith("mac", StringComparison.Ordinal);

    /// <summary>Handles one key. Enter, Tab and Escape are left to the field and to the screen around it.</summary>
    public void Press(Key key, KeyModifiers modifiers)
    {
        var keptColumn = column;
        column = null;
        var extend = modifiers.HasFlag(KeyModifiers.Shift);
        var word = modifiers.HasFlag(IsMac ? KeyModifiers.Alt : KeyModifiers.Control);
        switch (key)
        {
            case Key.Left or Key.Right when IsMac && modifiers.HasFlag(KeyModifiers.Command):
                editor.MoveTo(view.LineEnd(key == Key.Right), extend);
                break;
            case Key.Left or Key.Right:
                editor.Step(key == Key.Right, word, extend);
                break;
            case Key.Up or Key.Down or Key.PageUp or Key.PageDown:
                column = keptColumn;
                var lines = key is Key.PageUp or Key.PageDown ? view.LinesInView() : 1;
                editor.MoveTo(view.PlaceInLine(key is Key.Up or Key.PageUp ? lines : -lines, ref column), extend);
                break;
            case Key.Home or Key.End when word:
                editor.MoveTo(key == Key.End ? editor.Text.Length : 0, extend);
                break;
            case Key.Home or Key.End:
                editor.MoveTo(view.LineEnd(key == Key.End), extend);
                break;
            case Key.Backspace when !field.IsReadOnly:
                editor.DeleteBack(word);
                break;
            case Key.Delete when !field.IsReadOnly:
                editor.DeleteForward(word);
                break;
            default:
                if (IsShortcut(modifiers))
                    PressShortcut(key, extend);
                break;
        }
    }

    /// <summary>
    /// Whether the modifiers make a key a shortcut. Control with Alt does not count, because it
    /// types characters on many keyboards.
    /// </summary>
    private static bool IsShortcut(KeyModifiers modifiers) => IsMac
        ? modifiers.HasFlag(KeyModifiers.Command)
        : modifiers.HasFlag(KeyModifiers.Control) && !modifiers.HasFlag(KeyModifiers.Alt);

    private void PressShortcut(Key key, bool shift)
    {
        switch (key)
        {
            case Key.A:
                editor.SelectAll();
                break;
            case Key.C:
                Copy();
                break;
            case Key.X when Copy() && !field.IsReadOnly:
                editor.DeleteBack();
                break;
            case Key.V when !field.IsReadOnly:
                editor.Type(App.Platform.ClipboardText);
                break;
            case Key.Z when !field.IsReadOnly:
                _ = shift ? editor.Redo() : editor.Undo();
                break;
            case Key.Y when !field.IsReadOnly:
                editor.Redo();
                break;
        }
    }

    /// <summary>Copies the selected text. Returns false if there is none or if the field hides its text.</summary>
    private bool Copy()
    {
        if (!editor.HasSelection || field.HidesText)
            return false;

        App.Platform.ClipboardText = editor.SelectedText;
        return true;
    }
}
