namespace Vyx2.Creations;

/// <summary>The editor of the home that the player is in.</summary>
public static class CurrentMyHomeEditor
{
    private static readonly StaticState<MyHomeEditor?> Editor = new(() => null);
    private static readonly StaticState<MyHomeEditorTemplateUi?> Ui = new(() => null);

    public static MyHomeEditor? Value
    {
        get => Editor.Value.OrNull();
        set => Editor.Value = value;
    }

    /// <summary>Null while the home is not edited.</summary>
    public static MyHomeEditorTemplateUi? EditorUi
    {
        get => Ui.Value.OrNull();
        set => Ui.Value = value;
    }
}
