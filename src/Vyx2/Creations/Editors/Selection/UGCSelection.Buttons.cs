/*
 * Creates the buttons around the selection frame and lays them out in one row per side.
 * CreateButtons fills buttonsBySide and allButtons from the templates. PlaceButtons asks the
 * buttons whether they apply to the element and collects the active ones into rows, and
 * AlignButtons centres each row on its anchor. Distances are multiplied by HalfViewInWorld, so
 * that they look the same at every zoom.
 */
using System.Numerics;

namespace Vyx2.Creations;

public sealed partial class UGCSelection
{
    private readonly List<UGCSelectionHandle> allButtons = [];
    private readonly List<UGCSelectionHandle>[] buttonsBySide = [[], [], [], []];

    /// <summary>The sides in the order in which their buttons are created. Opposite sides form pairs.</summary>
    private enum Side
    {
        Top,
        Bottom,
        Right,
        Left,
    }

    /// <summary>Whether to load the buttons' pictures, which come from a separate screen.</summary>
    public bool HasButtonHandles { get; set; }

    public Template[] TopButtonTemplates { get; set; } = [];

    public Template[] BottomButtonTemplates { get; set; } = [];

    public Template[] RightButtonTemplates { get; set; } = [];

    public Template[] LeftButtonTemplates { get; set; } = [];

    internal T? GetButton<T>()
        where T : UGCSelectionHandle => allButtons.OfType<T>().FirstOrDefault();

    private void CreateButtons()
    {
        // This list and buttonsBySide are both indexed by Side, so the order has to be that of the
        // enum.
        ReadOnlySpan<Template[]> templates = [TopButtonTemplates, BottomButtonTemplates, RightButtonTemplates, LeftButtonTemplates];
        for (var side = 0; side < templates.Length; side++)
        {
            foreach (var template in templates[side])
            {
                var button = Add(template, UiParent).Get<UGCSelectionHandle>()!;
                (button as ISelectionHandleSwitch)?.Switched += OnSwitch;
                button.Camera = Camera;
                buttonsBySide[side].Add(button);
                allButtons.Add(button);
                OnHandleCreated?.Invoke(button);
            }
        }
    }

    /// <summary>
    /// Needs Frame and Outline to be up to date for this element: the anchors come from Frame, and
    /// a button's ShouldBeActive may read Outline.
    /// </summary>
    private void PlaceButtons(UGCElement element)
    {
        var (up, right) = (element.Transform.Up, element.Transform.Right);
        var distance = UGCSelectionConfig.Instance.ButtonDistanceFromSelectionLine * HalfViewInWorld;
        ReadOnlySpan<Vector3> anchors = [Frame.Top + up * distance, Frame.Bottom - up * distance, Frame.Right + right * distance, Frame.Left - right * distance];
        ReadOnlySpan<List<UGCSelectionHandle>> rows = [[], [], [], []];
        for (var side = Side.Top; side <= Side.Left; side++)
        {
            // Buttons whose anchor lies outside the view join the row on the opposite side, where
            // they are lined up together with that side's own.
            var shown = UGCSelectionModel.IsOutOfView(Camera.WorldToViewport(anchors[(int)side])) ? Opposite(side) : side;
            foreach (var button in buttonsBySide[(int)side])
            {
                var isActive = !IsElementMoving && button.ShouldBeActive(this);
                button.SetActive(isActive);
                if (!isActive)
                    continue;

                button.Transform.Rotation = Camera.Transform.Rotation;
                rows[(int)shown].Add(button);
            }
        }

        for (var side = Side.Top; side <= Side.Left; side++)
            AlignButtons(rows[(int)side], anchors[(int)side], side is Side.Top or Side.Bottom ? right : up, side is Side.Top or Side.Right, element.Transform.Position);
    }

    private void AlignButtons(List<UGCSelectionHandle> row, Vector3 anchor, Vector3 along, bool isTopOrRight, Vector3 elementPosition)
    {
        // Positions are centred on the anchor: three buttons lie at -1, 0 and 1 spacings from it,
        // two at -0.5 and 0.5.
        var spacing = along * (UGCSelectionConfig.Instance.DistanceBetweenButtons * HalfViewInWorld);
        for (var i = 0; i < row.Count; i++)
            row[i].SetTargetPosition(anchor + spacing * (i - (row.Count - 1) / 2f), row.Count, isTopOrRight, elementPosition);
    }

    /// <summary>
    /// Flips the lowest bit, which swaps 0 with 1 and 2 with 3. This works only while each pair of
    /// opposite sides starts at an even value in the enum.
    /// </summary>
    private static Side Opposite(Side side) => side ^ (Side)1;
}
