using System.Numerics;
using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Edits two-dimensional creations, whose elements can be placed freely. Connects the selection frame with the dragging code.</summary>
public abstract class UGCElementsEditor : UGCEditor
{
    /// <summary>Share of the page by which an element may be put aside though it leaves no room. Otherwise the copy of a large one would hide it.</summary>
    private const float LeastRoom = 0.06f;

    private static readonly StaticState<List<UGCElementsEditor>> Open = new(() => []);

    private bool autoSavedBeforeDrag;

    /// <summary>The editor that was opened last. There can be two, because the wardrobe opens its own one on top of another.</summary>
    public static UGCElementsEditor? EditorInstance => FindOpen<UGCElementsEditor>();

    public UGCSelection Selection { get; set; } = null!;

    public UGCManipulator2D Manipulator { get; set; } = null!;

    /// <summary>Whether elements cannot be deleted, because a list beside the page is showing those that the player does not own.</summary>
    [NotAuthored]
    public bool KeepsElements { get; set; }

    protected CameraControllerBase? CameraController { get; set; }

    /// <summary>A point that belongs to the selected element and that the item panel must not cover; null if there is none.</summary>
    public virtual Vector3? PlaceToKeepFree => null;

    public abstract void SetSelection(UGCElement element);

    /// <inheritdoc cref="IUGCEditor.AddElement"/>
    public abstract Task<UGCElement?> AddElement(UGCElementModel model, Action<UGCElement>? shape = null);

    /// <summary>Adds an element that has everything of another one but its place.</summary>
    public Task<UGCElement?> AddCopyOf(UGCElement original) => AddElement(CopyOf(original.GetModel()!), copy =>
    {
        (copy.Transform.LocalScale, copy.Transform.LocalRotation) = (original.Transform.LocalScale, original.Transform.LocalRotation);
        (copy as IResizable)?.SetSize(original.GetGlobalSize());
    });

    public abstract void DeleteElement(UGCElement element);

    public virtual void Deselect() => Manipulator.Deselect();

    public virtual void MoveSelectedForward() => Manipulator.MoveForward();

    public virtual void MoveSelectedBack() => Manipulator.MoveBack();

    /// <summary>Deletes the selected element, unless it is a background, which can only be replaced.</summary>
    public override void DeleteSelected()
    {
        if (!KeepsElements && Manipulator.GetSelectedElement() is { Static: false } element)
            DeleteElement(element);
    }

    public void OnMouseDownOnMovementButton() => Manipulator.OnMouseDownOnMovementButton();

    public void OnMouseDownOnRotationButton() => Manipulator.OnMouseDownOnRotationButton();

    /// <summary>Puts a new element in front of all others, at a free place if there is one.</summary>
    /// <param name="shape">Gives the element its size and turn, if it does not keep those that it has.</param>
    protected void AddElementInFront(UGCElement element, Action<UGCElement>? shape)
    {
        Manipulator.AddElementInFront(element);
        shape?.Invoke(element);

        var (camera, page) = (Manipulator.Camera, Selection.PageSize);
        var (right, up) = (camera.Transform.Right, camera.Transform.Up);
        List<Vector2> taken = [];
        foreach (var other in AllElements().Where(other => other is { HasFrame: true, Active: true } && other != element))
        {
            var (center, toFace) = (other.GetGlobalCenter() - Selection.PageCenter, other.Transform.Up * (other.GetGlobalSize().Y / 3f));
            taken.AddRange([OnPage(center), OnPage(center + toFace), OnPage(center - toFace)]);
        }

        var reach = SelectionOutline.Of(element, camera, camera.Near).ReachAlong(right, up) / page;
        var room = Vector2.Max(new Vector2(LeastRoom), new Vector2(0.5f) - reach);

        // Avatars are lined up side by side at the same height, since one placed higher would seem to float.
        var place = FreePlace.Find(taken, element is AvatarElement ? room with { Y = 0f } : room) * page;
        DragPlane.MoveCenterTo(element, Selection.PageCenter + right * place.X + up * place.Y, camera);

        Vector2 OnPage(Vector3 point) => new Vector2(Vector3.Dot(point, right), Vector3.Dot(point, up)) / page;
    }

    protected static T? FindOpen<T>()
        where T : UGCElementsEditor => Open.Value.OfType<T>().LastOrDefault(editor => editor.IsAlive());

    protected override void OnAwake()
    {
        base.OnAwake();
        Open.Value.Add(this);
        Selection.Camera = Camera;
        Selection.OnCornerManipulatorMouseDown += Manipulator.OnMouseDownOnScaleCorner;
        Selection.OnEdgeManipulatorMouseDown += Manipulator.OnMouseDownOnSizeEdge;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Manipulator.ClickedOnElement += SetSelection;
        Manipulator.ClickedOnNothing += Deselect;
        Manipulator.StartedDraggingElement += OnDragStarted;
        Manipulator.StartedDraggingCorner += OnDragStarted;
        Manipulator.StartedDraggingRotationHandle += OnDragStarted;
        Manipulator.StartedDraggingResizeHandle += OnDragStarted;
        Manipulator.StartedDraggingMovementHandle += OnDragStarted;
        Manipulator.StoppedDraggingElement += OnDragStopped;
        Manipulator.StoppedDraggingCorner += OnDragStopped;
        Manipulator.StoppedDraggingRotationHandle += OnDragStopped;
        Manipulator.StoppedDraggingResizeHandle += OnDragStopped;
        Manipulator.StoppedDraggingMovementHandle += OnDragStopped;
        Selection.Enabled = true;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Manipulator.ClickedOnElement -= SetSelection;
        Manipulator.ClickedOnNothing -= Deselect;
        Manipulator.StartedDraggingElement -= OnDragStarted;
        Manipulator.StartedDraggingCorner -= OnDragStarted;
        Manipulator.StartedDraggingRotationHandle -= OnDragStarted;
        Manipulator.StartedDraggingResizeHandle -= OnDragStarted;
        Manipulator.StartedDraggingMovementHandle -= OnDragStarted;
        Manipulator.StoppedDraggingElement -= OnDragStopped;
        Manipulator.StoppedDraggingCorner -= OnDragStopped;
        Manipulator.StoppedDraggingRotationHandle -= OnDragStopped;
        Manipulator.StoppedDraggingResizeHandle -= OnDragStopped;
        Manipulator.StoppedDraggingMovementHandle -= OnDragStopped;
        Selection.Enabled = false;
    }

    protected override void OnDestroyed()
    {
        Open.Value.Remove(this);
        Selection.OnCornerManipulatorMouseDown -= Manipulator.OnMouseDownOnScaleCorner;
        Selection.OnEdgeManipulatorMouseDown -= Manipulator.OnMouseDownOnSizeEdge;
        base.OnDestroyed();
    }

    protected static UGCElementModel CopyOf(UGCElementModel original)
    {
        var copy = (UGCElementModel)original.Clone();
        if (copy is ColorableUGCElementModel colorable)
            colorable.Colors = [.. colorable.Colors ?? []];
        if (copy is AvatarElementModel avatar)
        {
            avatar.VyxAvatarModel = avatar.VyxAvatarModel is { } worn ? AvatarModelHelper.Copy(worn) : null;
            (avatar.Mood, avatar.Emote) = ((AvatarMoodModel)avatar.Mood.Clone(), (AvatarEmoteModel)avatar.Emote.Clone());
            avatar.Carriable = (AvatarCarriableModel?)avatar.Carriable?.Clone();
        }

        return copy;
    }

    protected override bool IsTextSelected =>
        Manipulator.GetSelectedElement()?.GetModel() is ITextContainingElementModel model && Array.Exists(model.GetTexts(), text => !string.IsNullOrEmpty(text));

    private void OnDragStarted()
    {
        autoSavedBeforeDrag = AutoSaveEnabled;
        DisableAutoSave();
        SetCameraMoves(false);
    }

    private void OnDragStopped()
    {
        if (autoSavedBeforeDrag)
            EnableAutoSave();
        SetCameraMoves(true);
    }

    private void SetCameraMoves(bool value)
    {
        CameraController?.PanningEnabled = value;
        CameraController?.ZoomingEnabled = value;
    }
}
