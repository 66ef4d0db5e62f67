/*
 * Flattens the objects below a canvas into a list of steps that paint a graphic or open or close a
 * clip, and replays that list on each draw. Draw and Bounds both call Refresh first, which walks
 * the tree again only when the stage's structure version differs from the one last seen. Group
 * alphas are worked out afresh in each Draw, so a new alpha needs no new walk. Clips are opened
 * late, just before the first visible graphic inside them.
 */
using Engine.Drawing;

namespace Engine.UI;

/// <summary>
/// The list of everything that a canvas draws, in the order of the hierarchy. It is built
/// again only after the tree of objects has changed.
/// </summary>
internal sealed class CanvasContent(Canvas canvas)
{
    private readonly List<Step> steps = [];
    /// <summary>
    /// Outer is the index of the enclosing group in this same list, or -1 if there is none. A group
    /// is added after the one around it, so Draw can compute the alphas in a single forward pass.
    /// </summary>
    private readonly List<(CanvasGroup Group, int Outer)> groups = [];
    private readonly List<float> alphas = [];
    /// <summary>
    /// The clips around the current step, outermost first. Only the first openClips of them have
    /// really been opened on the context.
    /// </summary>
    private readonly List<Component> clips = [];
    private int openClips;
    private int seenStructure = -1;

    private enum Act
    {
        Paint,
        OpenClip,
        CloseClip,
    }

    public void Draw(DrawContext context)
    {
        Refresh();
        alphas.Clear();
        // Alphas multiply down the tree: a group of 0.5 inside another of 0.5 gives 0.25. A
        // disabled group counts as 1.
        foreach (var (group, outer) in groups)
            alphas.Add((outer < 0 ? 1f : alphas[outer]) * (group.IsActiveAndEnabled ? group.Alpha : 1f));

        clips.Clear();
        openClips = 0;
        foreach (var step in steps)
        {
            switch (step.Act)
            {
                case Act.OpenClip:
                    clips.Add(step.Target);
                    break;
                case Act.CloseClip:
                    // The counts are equal only if the innermost clip was really opened. Otherwise
                    // nothing visible was inside it, and it is dropped without a call to Close.
                    if (openClips == clips.Count)
                        ((IClip)clips[--openClips]).Close(context);
                    clips.RemoveAt(clips.Count - 1);
                    break;
                default:
                    var graphic = (Graphic)step.Target;
                    var alpha = step.Group < 0 ? 1f : alphas[step.Group];
                    if (alpha <= 0f || !graphic.IsActiveAndEnabled)
                        break;

                    // A graphic without clips is a part of its own. Under a clip, OpenClips has
                    // begun the part with the outermost one.
                    if (clips.Count == 0)
                        context.BeginPart(graphic);
                    OpenClips(context);
                    context.SetPlane(graphic.Transform.LocalToWorld);
                    graphic.Paint(context, alpha);
                    break;
            }
        }
    }

    /// <summary>The box around the canvas and all its visible graphics.</summary>
    public Bounds Bounds()
    {
        Refresh();
        var bounds = Engine.Bounds.OfPlane(canvas.RectTransform.Area, canvas.Transform.LocalToWorld);
        foreach (var step in steps)
        {
            if (step is { Act: Act.Paint, Target: Graphic { IsActiveAndEnabled: true } graphic })
                bounds = bounds.Encapsulate(Engine.Bounds.OfPlane(graphic.RectTransform.Area, graphic.Transform.LocalToWorld));
        }

        return bounds;
    }

    /// <summary>
    /// Opens the masks around the next graphic. A mask and its content form one part of the picture. A mask
    /// without visible content is never opened, because its layer alone would cost as much as many pictures.
    /// </summary>
    private void OpenClips(DrawContext context)
    {
        for (; openClips < clips.Count; openClips++)
        {
            if (openClips == 0)
                context.BeginPart(clips[0]);
            ((IClip)clips[openClips]).Open(context);
        }
    }

    private void Refresh()
    {
        var structure = App.Stage.StructureVersion;
        if (structure == seenStructure)
            return;

        seenStructure = structure;
        steps.Clear();
        groups.Clear();
        Walk(canvas.Transform, AddOuterGroups(canvas.Transform.Parent));
    }

    /// <summary>
    /// Recurses to the root before adding anything, so outer groups come first in the list. Returns
    /// the index of the nearest group, or -1.
    /// </summary>
    private int AddOuterGroups(Transform? above)
    {
        if (above is null)
            return -1;

        var outer = AddOuterGroups(above.Parent);
        return above.SceneObject.Get<CanvasGroup>() is { } group ? Add(group, outer) : outer;
    }

    private int Add(CanvasGroup group, int outer)
    {
        groups.Add((group, outer));
        return groups.Count - 1;
    }

    private void Walk(Transform node, int group)
    {
        if (!node.SceneObject.ActiveInHierarchy)
            return;

        Graphic? graphic = null;
        IClip? mask = null;
        var components = node.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                // Returning here leaves out the whole subtree, since steps are added only after
                // this loop. For the same reason, a group listed after the graphic on its object
                // still applies to it.
                case Canvas nested when nested != canvas && (nested.OverridesSorting || !nested.Enabled):
                case CutOut:
                    return;
                case Graphic found:
                    graphic ??= found;
                    break;
                case CanvasGroup found:
                    group = Add(found, group);
                    break;
                case IClip found:
                    mask ??= found;
                    break;
            }
        }

        // Cut-outs that are direct children of this node open before its own graphic, so they clip
        // that graphic as well as everything below the node.
        var cutOuts = App.Layout.CutOuts;
        for (var i = 0; i < cutOuts.Count; i++)
        {
            if (cutOuts[i].Transform.Parent == node)
                steps.Add(new Step(Act.OpenClip, cutOuts[i], group));
        }

        if (graphic is not null && mask is not Mask { ShowsImage: false, Enabled: true })
            steps.Add(new Step(Act.Paint, graphic, group));
        if (mask is not null)
            steps.Add(new Step(Act.OpenClip, (Component)mask, group));
        for (var i = 0; i < node.ChildCount; i++)
            Walk(node.Children[i], group);
        if (mask is not null)
            steps.Add(new Step(Act.CloseClip, (Component)mask, group));

        // Runs backwards because CloseClip removes the last entry of the clip list, so the closing
        // steps must mirror the opening ones.
        for (var i = cutOuts.Count - 1; i >= 0; i--)
        {
            if (cutOuts[i].Transform.Parent == node)
                steps.Add(new Step(Act.CloseClip, cutOuts[i], group));
        }
    }

    private readonly record struct Step(Act Act, Component Target, int Group);
}
