using System.Numerics;

namespace Vyx2.Creations;

public sealed partial class UGCManipulator2D
{
    /// <summary>Distance of the first element from the near end of the camera's view, in world units.</summary>
    private const float DistanceFromCameraPlane = 0.1f;

    private readonly List<UGCElement> elementsByDepth = [];
    private readonly HashSet<UGCElement> backgroundElements = [];
    private CameraPlane cameraPlane;

    /// <summary>Adds an element in the middle of the view, in front of all others.</summary>
    public void AddElementInFront(UGCElement element) => AddElementInFront(element, new Vector3(0.5f, 0.5f, 0f));

    public void AddElementInFront(UGCElement element, Vector3 viewportPosition) => AddElement(element, viewportPosition, 0);

    public void AddElementAtTheBack(UGCElement element) => AddElement(element, new Vector3(0.5f, 0.5f, 0f), GetMaxDepthBeforeBackgrounds());

    /// <summary>Adds an element without moving it on the page.</summary>
    public void AddElement(UGCElement element, int depth)
    {
        AddPickingCollider(element);
        Insert(element, depth);
    }

    public void AddBackgroundElement(UGCElement element)
    {
        RegisterAsBackground(element);
        AlignElementToCameraRotation(element);
        AddElement(element, elementsByDepth.Count);
    }

    public void RegisterAsBackground(UGCElement element) => backgroundElements.Add(element);

    /// <summary>Adds the elements of a loaded document in the order in which they lie.</summary>
    public void AddElements(IReadOnlyCollection<UGCElement> elements)
    {
        elementsByDepth.AddRange(elements);
        SortElementsByDepth();
        foreach (var element in elements)
            AddPickingCollider(element);
    }

    public void SortElementsByDepth()
    {
        var plane = CameraPlane.Of(Camera);
        elementsByDepth.Sort((a, b) => plane.DistanceTo(a.Transform.Position).CompareTo(plane.DistanceTo(b.Transform.Position)));
    }

    /// <summary>Returns the element's place in the order, where 0 is in front; -1 if the element is unknown.</summary>
    public int GetElementDepth(UGCElement element) => elementsByDepth.IndexOf(element);

    public void BringToFront(UGCElement element) => MoveTo(element, static _ => 0);

    /// <summary>Moves the selected element behind all others except backgrounds.</summary>
    public void BringToBack()
    {
        if (GetSelectedElement() is { } element)
            MoveTo(element, static self => self.GetMaxDepthBeforeBackgrounds());
    }

    /// <summary>Moves an element behind all others, including backgrounds.</summary>
    public void MoveToBackgroundPosition(UGCElement element) => MoveTo(element, static self => self.elementsByDepth.Count);

    /// <summary>Moves the selected element in front of the next visible one.</summary>
    public void MoveForward()
    {
        if (GetSelectedElement() is not { } element || GetElementDepth(element) is not (> 0 and var index))
            return;

        var target = index - 1;
        while (target > 0 && !elementsByDepth[target].Active)
            target--;
        MoveTo(element, _ => target);
    }

    /// <summary>Moves the selected element behind the next visible one, but not behind a background.</summary>
    public void MoveBack()
    {
        var last = GetMaxDepthBeforeBackgrounds() - 1;
        if (GetSelectedElement() is not { } element || GetElementDepth(element) is not (>= 0 and var index) || index >= last)
            return;

        var target = index + 1;
        while (target < last && !elementsByDepth[target].Active)
            target++;
        MoveTo(element, _ => target);
    }

    public void AlignElementToCameraRotation(UGCElement element) => element.Transform.Rotation = Camera.Transform.Rotation;

    /// <summary>Calculates how deep elements have to lie to keep their order, for positions to which they have not moved yet.</summary>
    public void SortByDepth(Dictionary<UGCElement, Vector3> positions)
    {
        var depth = Camera.Near + DistanceFromCameraPlane;
        foreach (var element in elementsByDepth)
        {
            if (positions.TryGetValue(element, out var position))
                positions[element] = PlaceSlab(element, position, ref depth);
        }
    }

    public void RemoveElement(UGCElement element)
    {
        backgroundElements.Remove(element);
        elementsByDepth.Remove(element);
        foreach (var (collider, owner) in elementsByColliders)
        {
            if (owner == element)
                elementsByColliders.Remove(collider);
        }

        if (selectedElement == element)
            Deselect();
    }

    public void Clear()
    {
        backgroundElements.Clear();
        elementsByDepth.Clear();
        elementsByColliders.Clear();
        Deselect();
    }

    private void AddElement(UGCElement element, Vector3 viewportPosition, int depth)
    {
        AlignElementToCameraRotation(element);
        DragPlane.MoveCenterTo(element, Camera.ViewportToWorld(viewportPosition with { Z = Camera.Near }), Camera);
        AddElement(element, depth);
    }

    private void Insert(UGCElement element, int depth)
    {
        elementsByDepth.Insert(depth, element);
        ArrangeElementsByDepth();
    }

    private void MoveTo(UGCElement element, Func<UGCManipulator2D, int> findDepth)
    {
        if (elementsByDepth.Remove(element))
            Insert(element, findDepth(this));
    }

    private int GetMaxDepthBeforeBackgrounds()
    {
        var first = elementsByDepth.FindIndex(element => element.Active && backgroundElements.Contains(element));
        return first < 0 ? elementsByDepth.Count : first;
    }

    /// <summary>Lines up all visible elements in their order. Each gets exactly as much depth as it is thick.</summary>
    private void ArrangeElementsByDepth()
    {
        var depth = Camera.Near + DistanceFromCameraPlane;
        foreach (var element in elementsByDepth)
        {
            if (element.Active)
                element.Transform.Position = PlaceSlab(element, element.Transform.Position, ref depth);
        }
    }

    private Vector3 PlaceSlab(UGCElement element, Vector3 position, ref float depth)
    {
        var thickness = element.GetLocalSize().Z;
        var placed = cameraPlane.AtDistance(position, depth - element.GetLocalCenter().Z + thickness / 2f);
        depth += thickness;
        return placed;
    }

    private void AddPickingCollider(UGCElement element)
    {
        if (!element.HasFrame)
            return;

        var box = element.AddCollider();
        (box.Center, box.Size) = (element.GetLocalCenter(), element.GetLocalSize());
        elementsByColliders[box] = element;
    }
}
