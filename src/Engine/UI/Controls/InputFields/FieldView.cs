/*
 * Connects a TextEditor, which holds the real text and caret index, with the graphics that display
 * them. ShowText and Compose push the text into the display, while Update scrolls it, places the
 * caret graphic and reports the caret to the platform. The displayed text can contain a
 * composition that the editor does not know, so indices from the display go through ToEditor
 * before they leave this class.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Text;

namespace Engine.UI;

/// <summary>Shows the text, the caret and the selection of a field's editor. The text is moved so that the caret stays visible.</summary>
internal sealed class FieldView(InputField field, TextEditor editor)
{
    private const char Bullet = '\u2022';
    private const double BlinkSeconds = 0.53;
    private const float Slack = 0.01f;

    private readonly List<Rect> selection = [];
    private readonly List<Rect> underlines = [];
    private CaretGraphic? caret;
    /// <summary>
    /// The caret's position inside the composition, from 0 to its length.
    /// </summary>
    private int compositionCaret;
    private double blinkStart;
    /// <summary>
    /// The text's anchored position without scrolling. The position set here is home + offset, and
    /// placed remembers the last one seen, so that a move by other code can be noticed.
    /// </summary>
    private Vector2 home;
    private Vector2 offset;
    private Vector2? placed;
    /// <summary>
    /// The area last reported to the platform, or null while no text input has been started from
    /// here.
    /// </summary>
    private Rect? inputArea;

    /// <summary>The unfinished characters of an input method, which are shown at the caret.</summary>
    public string Composition { get; private set; } = "";

    public bool IsComposing => Composition.Length > 0;

    public RectTransform? Caret => caret.OrNull()?.RectTransform;

    private int ShownCaret => editor.Caret + compositionCaret;

    public void Compose(string text, int caretInside)
    {
        Composition = text;
        compositionCaret = Math.Clamp(caretInside, 0, text.Length);
        ShowText();
    }

    public void ShowText()
    {
        // The composition is only inserted into the shown copy; the editor's text stays as it is.
        var text = field.IsClosed ? "" : editor.Text.Insert(editor.Caret, Composition);
        if (field.Placeholder is { } placeholder)
            placeholder.Enabled = text.Length == 0;
        if (field.Display is not { } display)
            return;

        var isMultiLine = field.LineType != InputLineType.Single;
        display.Format = display.Format with
        {
            IsRich = false,
            Wrapping = isMultiLine ? TextWrapping.KeepWhiteSpace : TextWrapping.Off,
            Overflow = TextOverflow.Overflow,
        };
        // One bullet for each char keeps the indices of the hidden text equal to those of the real
        // one.
        display.Text = field.HidesText ? new string(Bullet, text.Length) : text;
    }

    public void RestartBlinking() => blinkStart = App.Clock.RealTime;

    /// <summary>The index in the editor's text that is nearest to a point of the screen.</summary>
    public int PlaceAt(Vector2 screenPoint, Camera? camera) =>
        field.Display is { } display && ScreenPoint.TryToLocal(display.Transform, screenPoint, camera, out var local)
            ? ToEditor(display.IndexAt(local))
            : editor.Caret;

    /// <summary>The index at the beginning or the end of the caret's line.</summary>
    public int LineEnd(bool forward)
    {
        if (field.Display is not { } display)
            return forward ? editor.Text.Length : 0;

        var at = display.CaretArea(ShownCaret);
        // An x far beyond the text makes the nearest index the first or last one on the caret's
        // line.
        return ToEditor(display.IndexAt(new Vector2(forward ? 1e6f : -1e6f, at.Center.Y)));
    }

    /// <summary>
    /// The index some lines above the caret (or below it, if negative), at a distance from the
    /// left. If there is no such line, the beginning or the end of the text.
    /// </summary>
    public int PlaceInLine(int lines, ref float? column)
    {
        var end = lines > 0 ? 0 : editor.Text.Length;
        if (field.Display is not { } display)
            return end;

        var at = display.CaretArea(ShownCaret);
        // Set on the first vertical move and kept by the caller, so that the caret returns to its
        // old column after passing through a shorter line.
        column ??= at.X;
        var place = display.IndexAt(new Vector2(column.Value, at.Center.Y + lines * at.Height));
        // If the nearest index still lies on the caret's own line, there was no line to go to.
        var isSameLine = MathF.Abs(display.CaretArea(place).Center.Y - at.Center.Y) < at.Height / 2f;
        return isSameLine ? end : ToEditor(place);
    }

    /// <summary>
    /// Whole lines only, and at least one: a viewport 100 high with lines of 30 gives 3.
    /// </summary>
    public int LinesInView() =>
        field.Display is { } display ? Math.Max(1, (int)(field.Viewport.Height / MathF.Max(1f, display.CaretArea(0).Height))) : 1;

    public void Update()
    {
        if (field.Display is not { } display)
            return;

        if (!caret.IsAlive())
            caret = MakeCaret(display);

        selection.Clear();
        underlines.Clear();
        Rect? line = null;
        var area = display.CaretArea(ShownCaret);
        // Must run before Cover, because it may move the text whose position the caret graphic
        // copies.
        KeepInSight(display, area);
        if (display.Text.Length == 0 && field.Placeholder is TextGraphic hint)
            area = area with { X = BeginOf(hint, display) };
        Cover(caret.RectTransform, display.RectTransform);
        if (field.IsFocused)
        {
            if (editor.HasSelection)
                display.SelectionAreas(editor.SelectionStart, editor.SelectionEnd, selection);
            if (IsComposing)
                display.SelectionAreas(editor.Caret, editor.Caret + Composition.Length, underlines);
            // The caret is visible in the first half of each 1.06 second cycle, so RestartBlinking
            // shows it at once.
            if (!field.IsReadOnly && (App.Clock.RealTime - blinkStart) % (2 * BlinkSeconds) < BlinkSeconds)
                line = area with { X = area.X - field.CaretWidth / 2f, Width = field.CaretWidth };
            TellInputMethod(display, area);
        }

        caret.CaretColor = display.Color;
        caret.SelectionColor = field.SelectionColor;
        caret.Show(line, selection, underlines);
    }

    public void StopInput()
    {
        if (inputArea is null)
            return;

        inputArea = null;
        App.Platform.StopTextInput();
    }

    /// <summary>
    /// Gives the caret graphic the same rectangle as the text, so that areas measured in the text's
    /// local space can be drawn without conversion.
    /// </summary>
    private static void Cover(RectTransform rect, RectTransform original)
    {
        rect.AnchorMin = original.AnchorMin;
        rect.AnchorMax = original.AnchorMax;
        rect.Pivot = original.Pivot;
        rect.SizeDelta = original.SizeDelta;
        rect.AnchoredPosition = original.AnchoredPosition;
    }

    /// <summary>
    /// The x position at which the placeholder's text begins. In a centred field, the caret would
    /// otherwise stand in the middle of that text.
    /// </summary>
    private static float BeginOf(TextGraphic hint, TextGraphic display) =>
        display.RectTransform.WorldToLocalPoint(hint.RectTransform.LocalToWorldPoint(new Vector3(hint.CaretArea(0).X, 0f, 0f))).X;

    /// <summary>
    /// Maps an index in the shown text to the editor's text. Places inside the composition become
    /// the caret: with the caret at 3 and a composition of 2 chars, 2 stays 2, 4 and 5 become 3,
    /// and 6 becomes 4.
    /// </summary>
    private int ToEditor(int shown) =>
        shown <= editor.Caret ? shown : Math.Max(editor.Caret, shown - Composition.Length);

    /// <summary>Finds the caret that a copied field already has, or creates one behind the text.</summary>
    private CaretGraphic MakeCaret(TextGraphic display)
    {
        var parent = display.Transform.Parent ?? field.Transform;
        var known = parent.Find(field.CaretName)?.SceneObject;
        var sceneObject = known ?? new SceneObject(field.CaretName, parent, rect: true);
        var made = sceneObject.GetOrAdd<CaretGraphic>();
        made.TakesHits = false;
        sceneObject.GetOrAdd<LayoutElement>().IgnoresLayout = true;
        // Taking over the text's sibling index puts a new caret object before the text, so it is
        // drawn behind it. A found one keeps its place.
        if (known is null)
            sceneObject.Transform.SiblingIndex = display.Transform.SiblingIndex;
        return made;
    }

    private void KeepInSight(TextGraphic display, Rect caretArea)
    {
        var rect = display.RectTransform;
        if (rect.AnchoredPosition != placed)
        {
            // Other code has moved the text, so its present position is the new starting point.
            home = rect.AnchoredPosition;
            offset = Vector2.Zero;
        }

        // A single line scrolls along x, other fields along y.
        var axis = field.LineType == InputLineType.Single ? 0 : 1;
        var view = field.Viewport.Area;
        var caretInView = InView(rect, caretArea);
        var text = InView(rect, display.RenderedBounds);
        // The range of text and caret together, with the present offset taken out, so that it does
        // not depend on how far the text is scrolled now.
        var min = MathF.Min(text.Min[axis], caretInView.Min[axis]) - offset[axis];
        var max = MathF.Max(text.Max[axis], caretInView.Max[axis]) - offset[axis];
        var wanted = 0f;
        // Without focus, or if everything fits, wanted stays 0 and the text goes back to its home
        // position.
        if (field.IsFocused && max - min > view.Size[axis] + Slack)
        {
            // The first two steps move the text just far enough to show the caret; the third stops
            // it from leaving a gap at either end. With a view from 0 to 100, text from 0 to 150,
            // no offset and the caret from 120 to 121, wanted becomes -21, which lies within the
            // allowed -50 to 0.
            wanted = MathF.Max(offset[axis], view.Min[axis] - caretInView.Min[axis] + offset[axis]);
            wanted = MathF.Min(wanted, view.Max[axis] - caretInView.Max[axis] + offset[axis]);
            wanted = MathF.Max(view.Max[axis] - max, MathF.Min(view.Min[axis] - min, wanted));
        }

        if (MathF.Abs(wanted - offset[axis]) > Slack)
        {
            // Clearing both axes first drops a leftover offset on the other axis if the line type
            // has changed.
            offset = Vector2.Zero;
            offset[axis] = wanted;
            rect.AnchoredPosition = home + offset;
        }

        placed = rect.AnchoredPosition;
    }

    private Rect InView(RectTransform rect, Rect area)
    {
        var view = field.Viewport;
        var min = view.WorldToLocalPoint(rect.LocalToWorldPoint(new Vector3(area.Min, 0f)));
        var max = view.WorldToLocalPoint(rect.LocalToWorldPoint(new Vector3(area.Max, 0f)));
        // Sorted again because a rotation or a negative scale between the two rectangles can swap
        // the corners.
        return Rect.FromEdges(MathF.Min(min.X, max.X), MathF.Min(min.Y, max.Y), MathF.Max(min.X, max.X), MathF.Max(min.Y, max.Y));
    }

    /// <summary>Tells the platform where the caret is, so that the input method's window opens beside it.</summary>
    private void TellInputMethod(TextGraphic display, Rect caretArea)
    {
        if (field.IsReadOnly)
        {
            StopInput();
            return;
        }

        // On an overlay canvas the camera is null. Otherwise it is the root canvas's own camera
        // or, without one, the stage's main camera.
        var camera = display.Canvas?.RootCanvas is { Mode: not CanvasMode.Overlay } root ? root.Camera.OrNull() ?? App.Stage.MainCamera : null;
        var a = ScreenPoint.FromWorld(display.Transform.LocalToWorldPoint(new Vector3(caretArea.Min, 0f)), camera);
        var b = ScreenPoint.FromWorld(display.Transform.LocalToWorldPoint(new Vector3(caretArea.Max, 0f)), camera);
        var min = Round(Vector2.Min(a, b));
        // Whole pixels, and at least 1 by 1, since a caret area may have no width.
        var area = new Rect(min, Vector2.Max(Vector2.One, Round(Vector2.Max(a, b)) - min));
        // Update comes here for each focused update, so the platform is told only when the rounded
        // area changes.
        if (area == inputArea)
            return;

        inputArea = area;
        App.Platform.StartTextInput(area);
    }

    private static Vector2 Round(Vector2 point) => new(MathF.Round(point.X), MathF.Round(point.Y));
}
