/*
 * Collects rectangles whose layout is out of date and lays them out in passes until no more are
 * marked. MarkForRebuild stores the outermost affected rectangle in the dirty set; Settle moves
 * those roots into the pass list and hands each to Rebuild, which measures children before parents
 * and arranges parents before children. Widths are finished before heights are measured, so a
 * height may depend on a width. ForceAll handles everything waiting, while RebuildNow handles one
 * rectangle and what is marked below it.
 */
namespace Engine.UI;

/// <summary>Computes the sizes and positions of rectangles once per frame, before drawing.</summary>
public sealed class Layout
{
    /// <summary>
    /// The most layout passes per frame. What is marked during one pass is laid out in the next,
    /// which could otherwise go on forever.
    /// </summary>
    private const int MostPasses = 20;

    private static readonly Comparer<RectTransform> OuterFirst =
        Comparer<RectTransform>.Create(static (a, b) => DepthOf(a).CompareTo(DepthOf(b)));

    private readonly HashSet<RectTransform> dirty = [];
    /// <summary>
    /// Used as a stack: a Settle that runs inside another appends its roots behind the outer ones
    /// and removes only those, so the outer indices stay valid.
    /// </summary>
    private readonly List<RectTransform> pass = [];
    private readonly List<Canvas> canvases = [];
    private readonly List<CutOut> cutOuts = [];
    /// <summary>
    /// Counts nested Rebuild calls, so an inner one that ends does not make IsRebuilding false too
    /// early.
    /// </summary>
    private int depth;
    /// <summary>
    /// Set once the pass limit was reached, so the warning is not repeated until a full Settle has
    /// finished with nothing left.
    /// </summary>
    private bool isRestless;

    /// <summary>Whether rectangles are being measured and placed. If one is marked now, another pass follows.</summary>
    public bool IsRebuilding => depth > 0;

    internal IReadOnlyList<CutOut> CutOuts => cutOuts;

    /// <summary>Requests a new layout of a rectangle, and of all groups that its size affects, before this frame is drawn.</summary>
    public void MarkForRebuild(RectTransform? rect)
    {
        if (!rect.IsAlive())
            return;

        var root = rect;
        // Climbs only while each direct parent has an active, enabled group. In A > B > C with
        // groups on A and B, marking C stores A; without a group on B, the climb stops at C.
        while (root.Parent is RectTransform parent && HasGroup(parent))
            root = parent;
        // A rectangle without a group above it or a controller of its own has nothing to arrange
        // it, so it is not stored.
        if (root != rect || HasController(rect))
            dirty.Add(root);
    }

    /// <summary>Lays out a rectangle and everything below it immediately.</summary>
    public void RebuildNow(RectTransform rect)
    {
        Rebuild(rect);
        Settle(below: rect);
    }

    /// <summary>Immediately lays out everything that is waiting for this frame's layout.</summary>
    public void ForceAll()
    {
        // Canvases take their size first because the layout below them depends on it; cut-outs
        // follow last, when rectangles have their final places.
        foreach (var canvas in canvases)
            canvas.FitToTarget();
        Settle(below: null);
        foreach (var cutOut in cutOuts)
            cutOut.Follow();
    }

    internal void Add(Canvas canvas) => canvases.Add(canvas);

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    internal void Add(CutOut cutOut) => cutOuts.Add(cutOut);

    internal void Remove(CutOut cutOut) => cutOuts.Remove(cutOut);

    private string LastDirty()
    {
        foreach (var rect in dirty)
            return rect.ToString();
        return "objects that are gone";
    }

    private static bool HasGroup(RectTransform rect) => Has<ILayoutGroup>(rect);

    private static bool HasController(RectTransform rect) => Has<ILayoutController>(rect);

    private static bool Has<T>(RectTransform rect)
    {
        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T && components[i].IsActiveAndEnabled)
                return true;
        }

        return false;
    }

    private static int DepthOf(Transform transform)
    {
        if (transform.IsDestroyed)
            return 0;

        var depth = 0;
        for (var at = transform.Parent; at is not null; at = at.Parent)
            depth++;
        return depth;
    }

    /// <summary>Alternates between notifying components of new sizes and laying out what they have marked, until nothing is left.</summary>
    private void Settle(RectTransform? below)
    {
        for (var i = 0; i < MostPasses; i++)
        {
            App.Stage.RectChanges.Notify();
            var first = pass.Count;
            foreach (var root in dirty)
            {
                // Dead roots are taken even in a partial run, so that they leave the set; Rebuild
                // skips them. Live roots outside the given rectangle stay marked.
                if (below is null || !root.IsAlive() || root.IsChildOf(below))
                    pass.Add(root);
            }

            if (pass.Count == first)
            {
                // Only a full run proves that everything has settled; a partial one leaves the
                // flag as it is.
                isRestless &= below is not null;
                return;
            }

            // Removed before any rebuilding, so a root that is marked again meanwhile stays in the
            // set for the next pass. It cannot happen in the loop above, which is enumerating the
            // set.
            for (var j = first; j < pass.Count; j++)
                dirty.Remove(pass[j]);
            if (pass.Count - first > 1)
                pass.Sort(first, pass.Count - first, OuterFirst);
            for (var j = first; j < pass.Count; j++)
                Rebuild(pass[j]);
            pass.RemoveRange(first, pass.Count - first);
        }

        if (!isRestless)
            Log.Warning($"Layout has not settled after {MostPasses} passes, last below {LastDirty()}; it goes on in the next frame.");
        isRestless = true;
    }

    private void Rebuild(RectTransform root)
    {
        if (!root.IsAlive() || !root.SceneObject.ActiveInHierarchy)
            return;

        depth++;
        try
        {
            for (var axis = 0; axis < 2; axis++)
            {
                Measure(root, axis);
                Arrange(root, axis);
            }
        }
        catch (Exception e)
        {
            // A failure ends only this root's layout; the remaining roots of the pass still get
            // theirs.
            Log.Exception(e, $"Laying out {root} failed");
        }
        finally
        {
            depth--;
        }
    }

    private static void Measure(RectTransform rect, int axis)
    {
        if (!rect.SceneObject.ActiveInHierarchy)
            return;

        // Children are measured first because the sizes of a group or element may build on theirs.
        // Without either, nothing here reads the children, so the descent stops.
        if (HasGroup(rect) || Has<ILayoutElement>(rect))
        {
            for (var i = 0; i < rect.ChildCount; i++)
            {
                if (rect.Children[i] is RectTransform child)
                    Measure(child, axis);
            }
        }

        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ILayoutElement element && components[i].IsActiveAndEnabled)
                element.Measure(axis);
        }
    }

    private static void Arrange(RectTransform rect, int axis)
    {
        // A rectangle without an active controller ends the descent, so controllers further down
        // are reached only through a root of their own.
        if (!rect.SceneObject.ActiveInHierarchy || !HasController(rect))
            return;

        // Self controllers settle the rectangle's own size first, so that the others place
        // children within the final size.
        Arrange(rect, axis, self: true);
        Arrange(rect, axis, self: false);
        for (var i = 0; i < rect.ChildCount; i++)
        {
            if (rect.Children[i] is RectTransform child)
                Arrange(child, axis);
        }
    }

    private static void Arrange(RectTransform rect, int axis, bool self)
    {
        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ILayoutController controller && controller is ILayoutSelfController == self && components[i].IsActiveAndEnabled)
                controller.Arrange(axis);
        }
    }
}
