namespace Vyx2.Creations;

/// <summary>Gives access to the editor of the home in which the player is.</summary>
public static class CurrentMyHomeEditor
{
    private static readonly StaticState<MyHomeEditor?> Editor = new(() => null);
    private static readonly StaticState<MyHomeEditorTemplateUi?> Ui = new(() => null);

    public static MyHomeEditor? Value
    {
        get => Editor.Value.OrNull();
        set => Editor.Value = value;
    }

    /// <summary>The editor's screen; null while the home is not being edited.</summary>
    public static MyHomeEditorTemplateUi? EditorUi
    {
        get => Ui.Value.OrNull();
        set => Ui.Value = value;
    }
}
