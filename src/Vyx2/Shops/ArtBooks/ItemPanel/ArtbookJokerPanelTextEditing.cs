/*
 * Lets the player restyle the text selected in the editor, with buttons that change it and marks
 * that show the current choice. SetupComponents finds the parts and connects the buttons, and must
 * run before the options are opened or closed, since the fields are unset until then.
 * OnClickedEditFont opens the options and SetupTextEditing closes them. A click on a setting goes
 * through Change, which edits the text and then lets the matching Marks read the result back.
 */
using Vyx2.Creations;
using Vyx2.UI;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The part of an editor's item panel that changes the font, alignment, background and style of a text.</summary>
public sealed class ArtbookJokerPanelTextEditing : ZephraBehaviour
{
    internal const string Letters = "9aa9577c-e09b-4139-b96f-f42c441f1321";
    private const string LettersButton = "405f271c-e7dc-4eb7-8372-d6f9244e1a8f";
    private const string DoneButton = "8416732e-a941-4a55-be8d-76eae172fb99";
    private const string AlignmentButton = "9e27b634-cf29-4ed8-88b0-80d357659922";
    private const string BackgroundButton = "9a55e1c8-cd19-4a2c-a19e-d501be162588";
    private const string StyleButton = "f8229e0e-b1ae-413b-98d4-22a5007eeccd";

    /// <summary>
    /// The position of an id is the font index that its button sets, so the order must match that
    /// of FontMarks and of the fonts themselves.
    /// </summary>
    private static readonly string[] FontButtonIds =
    [
        "833a98fd-e7a9-4415-8991-0fbc8e8c151c", "a75e57c3-aeba-47dd-aeeb-d3ff7db5f9f6", "ee22551d-4717-4aa5-bc0a-e7cb787d649d",
        "96afdcf2-23e5-41bf-a032-37ef44c5146e", "31d7277b-2179-494d-91b3-c0ea3b91172f", "2c063250-594b-4801-87fc-c73b84972f17",
        "756f3d51-4b9a-465c-8ee0-0d6cf5c62ccb", "a56c232e-451c-4d24-8518-30f64c6dff4c", "57a6374f-4815-4741-9d75-6dbd89d590cd",
    ];

    private static readonly string[] FontMarks =
    [
        "30de1381-9213-4669-ae55-02f8b2338264", "29c6bc38-f20f-4baf-8c8c-14a8ae71a709", "84562101-20f3-41c8-a78f-14ef23044e59",
        "e704cc42-46ad-4304-9402-26eba35cb5ba", "06f14118-6e4c-450f-8fbf-65f9a63275cc", "0a6f7418-3501-4d61-92db-8932ceae5b56",
        "3b4ad4d5-5e1b-4ac2-b4f3-941fc464135d", "719f56e7-5212-42f4-8622-d09c7b94fc7d", "e87bb4df-bce0-4f3f-b7e2-6e3ab773c7a3",
    ];

    /// <summary>
    /// Ordered by alignment index: the image at position 0 is visible when GetAlignmentIndex
    /// returns 0. The background and style marks follow the same rule with their own getters.
    /// </summary>
    private static readonly string[] AlignmentMarks =
    [
        "5c6e4ecd-a358-4080-968a-9ec9937989d2", "95bd1d07-60fc-41fe-befe-20cc6dd416aa", "05f09551-92b3-44c8-b580-9ca58fd9f5b6",
    ];

    private static readonly string[] BackgroundMarks =
    [
        "43f5fc9d-f920-46db-96c3-863583322d9f", "35650729-445d-4f38-8dcb-a68cb131dadd", "0eb1726b-7405-4b62-8eb5-1f762716e7a9",
    ];

    private static readonly string[] StyleMarks =
    [
        "25d1f45f-ef8e-4b01-9464-891234cafe6e", "dc856326-394c-4b98-aa6d-c83c8f071d36", "11b1a287-6936-45ec-a92b-478443072f30",
        "d2ca3317-2ff7-4228-ae66-376ba6662113",
    ];

    /// <summary>
    /// Holds one undo step for each connected button, run when the panel is destroyed.
    /// </summary>
    private readonly List<Action> disconnect = [];
    private IArtbookItemPanel jokerPanel = null!;
    private ButtonUI editFontButton = null!;
    private ButtonUI textDoneEditingButton = null!;
    private ContainerUI textEditorContainer = null!;
    private Marks fontMarks = null!;
    private Marks alignmentMarks = null!;
    private Marks backgroundMarks = null!;
    private Marks styleMarks = null!;

    /// <summary>
    /// Read anew at each use, so a click changes the text that is selected now, not the one
    /// selected when the buttons were connected. Null if the selection is no text.
    /// </summary>
    private static UGCTextElement? Text => ArtBookEditor.Instance?.TargetUGCElement as UGCTextElement;

    /// <summary>Connects the buttons. Call this once the layout of the panel has loaded.</summary>
    public void SetupComponents(IArtbookItemPanel jokerPanel)
    {
        this.jokerPanel = jokerPanel;
        var layout = this.Get<UILoadable>()!;
        fontMarks = new Marks(layout, static text => text.GetFontIndex(), FontMarks);
        alignmentMarks = new Marks(layout, static text => text.GetAlignmentIndex(), AlignmentMarks);
        backgroundMarks = new Marks(layout, static text => text.GetBackgroundIndex(), BackgroundMarks);
        styleMarks = new Marks(layout, static text => text.GetMaterialIndex(), StyleMarks);

        editFontButton = OnClick(LettersButton, OnClickedEditFont);
        textDoneEditingButton = OnClick(DoneButton, SetupTextEditing);
        // Steps to the next option without wrapping here: from index 2, the last one with a mark,
        // the setter receives 3, so any return to the first option is up to the setter.
        OnClick(AlignmentButton, () => Change(text => text.SetAlignmentIndex(text.GetAlignmentIndex() + 1), alignmentMarks));
        Decorate(BackgroundButton, () => Change(text => text.SetBackgroundIndex(text.GetBackgroundIndex() + 1), backgroundMarks));
        // Font and style are set by one call, so the current font is passed along unchanged. The
        // font buttons below do the reverse and keep the style.
        Decorate(StyleButton, () => Change(text => text.SetFontAndMaterialIndex(text.GetFontIndex(), text.GetMaterialIndex() + 1), styleMarks));
        // Each pass has its own index variable, so each button keeps its own number: the third id
        // sets font 2.
        foreach (var (index, id) in FontButtonIds.Index())
            OnClick(id, () => Change(text => text.SetFontAndMaterialIndex(index, text.GetMaterialIndex()), fontMarks));

        textEditorContainer = layout.Part<ContainerUI>(Letters);
        var clickOutsideListener = textEditorContainer.SceneObject.AddComponent<ClickOutsideListener>();
        clickOutsideListener.Initialize();
        // A click outside the options closes them just as the done button does.
        clickOutsideListener.ClickedOutside += SetupTextEditing;

        // Hands the action to the VIP guard and connects what the guard returns. Only background
        // and style take this way; font and alignment stay outside the gate.
        void Decorate(string id, Action action) =>
            OnClick(id, ServiceLocator.GetInstance<IVIPGatingController>().Guard(layout.Part(id).Transform, VIPGatingEventType.ARTBOOK_TEXT_EFFECT, action));

        ButtonUI OnClick(string id, Action action)
        {
            var button = layout.Part<ButtonUI>(id);
            button.Clicked += action;
            // The undo step removes the same delegate that was added. It goes through OrNull
            // because the button may be gone before this component is.
            disconnect.Add(() => button.OrNull()?.Clicked -= action);
            return button;
        }
    }

    /// <summary>Closes the text options. The button that opens them stays visible only if the panel shows a text.</summary>
    public void SetupTextEditing()
    {
        // Depends on what the panel shows at this moment, so call this again after the panel has
        // switched to another element.
        editFontButton.Visible = jokerPanel.TargetUgcType == UGCElementType.Text;
        textDoneEditingButton.Visible = textEditorContainer.Visible = false;
    }

    protected override void OnDestroyed()
    {
        disconnect.ForEach(undo => undo());
        base.OnDestroyed();
    }

    /// <summary>
    /// Reads the text a second time for the marks, so they show the index that the setter really
    /// stored. Without a text nothing is changed and the marks are all hidden.
    /// </summary>
    private static void Change(Action<UGCTextElement> change, Marks marks)
    {
        if (Text is { } text)
            change(text);
        marks.Update(Text);
    }

    private void OnClickedEditFont()
    {
        // The marks do not follow the selection by themselves, so all four are updated before the
        // options appear; they could otherwise show the choices of another text.
        foreach (var marks in (Marks[])[fontMarks, alignmentMarks, backgroundMarks, styleMarks])
            marks.Update(Text);
        textDoneEditingButton.Visible = textEditorContainer.Visible = true;
    }

    /// <summary>The images for the options of one text setting. Only the image of the current option is visible.</summary>
    private sealed class Marks(UILoadable layout, Func<UGCTextElement, int> chosen, params IEnumerable<string> ids)
    {
        /// <summary>
        /// Built once from the loaded layout; the position of an image is the option index that it
        /// stands for.
        /// </summary>
        private readonly ImageUI[] images = [.. ids.Select(id => layout.Part<ImageUI>(id))];

        public void Update(UGCTextElement? text)
        {
            // With three images and index 1, only the second is visible. A null text, or an index
            // beyond the images, hides them all.
            foreach (var (index, image) in images.Index())
                image.Visible = text is not null && chosen(text) == index;
        }
    }
}
