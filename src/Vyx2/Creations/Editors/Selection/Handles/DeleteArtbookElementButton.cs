/*
 * Passes a click on to the current editor, or does nothing without one, and makes the button that
 * awoke last reachable through Instance.
 */
namespace Vyx2.Creations;

/// <summary>Deletes the selected element.</summary>
public class DeleteArtbookElementButton : UGCSelectionHandle
{
    private static readonly StaticState<DeleteArtbookElementButton?> Live = new(() => null);

    public static DeleteArtbookElementButton? Instance => Live.Value.OrNull();

    protected internal override IReadOnlyList<string> GraphicsIds { get; } = [UGCSelectionHandles.DeleteButton];

    public override void OnClicked() => UGCElementsEditor.EditorInstance.OrNull()?.DeleteSelected();

    protected override void OnAwake()
    {
        base.OnAwake();
        Live.Value = this;
    }

    protected override void OnDestroyed()
    {
        // Another button may have registered itself since, and its entry must survive this one's
        // end.
        if (Live.Value == this)
            Live.Value = null;
        base.OnDestroyed();
    }
}
