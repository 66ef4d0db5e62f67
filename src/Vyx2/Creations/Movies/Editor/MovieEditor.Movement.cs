using System.Numerics;
using Vyx2.Quests;

namespace Vyx2.Creations;

/// <remarks>During a clip, an element either stands still or moves along a line from one place to another.</remarks>
public sealed partial class MovieEditor
{
    private const float MinEndDistance = 2f;
    private const float MaxEndDistance = 4f;
    private const int EndsToTry = 8;

    /// <summary>Speed of a walking avatar of normal size, in world units per second.</summary>
    private const float DurationToWalkDistanceMultiplier = 0.75f;

    private readonly Dictionary<UGCElement, MovieEditMode> editModes = [];
    private readonly Dictionary<UGCElement, MovementLine> movementLines = [];
    private bool manipulating;

    /// <summary>The cap at the other end of the selected element's line, which the player clicks to edit that end.</summary>
    public override Vector3? PlaceToKeepFree => GetSelectedElement() is { } element && movementLines.TryGetValue(element, out var line) ? line.OtherEnd : null;

    public MovieEditMode GetMode(UGCElement element) => editModes.GetValueOrDefault(element, MovieEditMode.EditClipStart);

    /// <summary>Sets whether the selected element moves during the clip or stands still.</summary>
    public void SetEditMode(MovieEditMode mode)
    {
        if (GetSelectedElement() is not { } element || !editModes.TryGetValue(element, out var former) || former == mode)
            return;

        editModes[element] = mode;
        if (former == MovieEditMode.EditClipStartAndEnd)
            InitiateMovement(element);
        else if (mode == MovieEditMode.EditClipStartAndEnd)
            DisableMovement(element);
        SetLineMode(element, mode);
    }

    /// <summary>Shows the element as it is at the start or at the end of the clip, and applies further changes to that moment.</summary>
    public void SetModeForElement(UGCElement element, MovieEditMode mode)
    {
        if (editModes.TryGetValue(element, out var former) && former == mode)
            return;

        SendElementToMode(element, mode);
        editModes[element] = mode;
        SetLineMode(element, mode);
        TellTargetUpdated(element);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (manipulating && GetSelectedElement() is { } element && editModes.TryGetValue(element, out var mode))
            FollowManipulation(element, mode);
    }

    private static void SetLineMode(MovementLine line, MovieEditMode mode)
    {
        if (mode == MovieEditMode.EditClipEnd)
            line.ActivateHead();
        else if (mode == MovieEditMode.EditClipStart)
            line.ActivateTail();
    }

    private void SetLineMode(UGCElement element, MovieEditMode mode)
    {
        if (movementLines.TryGetValue(element, out var line))
            SetLineMode(line, mode);
    }

    private void SetLineMode(UGCElement element)
    {
        if (editModes.TryGetValue(element, out var mode))
            SetLineMode(element, mode);
    }

    private void SetLineUnfocused(UGCElement element)
    {
        if (movementLines.TryGetValue(element, out var line))
            line.Unfocus();
    }

    private void SendElementToMode(UGCElement element, MovieEditMode mode)
    {
        foreach (var track in selectedClip!.Tracks.Where(track => track.Element == element))
        {
            if (mode == MovieEditMode.EditClipEnd)
                track.GoToEnd();
            else
                track.GoToStart();
        }
    }

    /// <summary>Selects the end of the line that is pressed, and lets the same press drag it.</summary>
    private void HandlePressOnLineCap(UGCElement element, MovieEditMode mode)
    {
        if (GetSelectedElement() != element)
            SetSelectedElement(element);
        SetModeForElement(element, mode);
        OnMouseDownOnMovementButton();
        if (mode == MovieEditMode.EditClipEnd)
            IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_create_15_WalkToOtherPlace).Detach("The intro quest did not hear of a walk");
    }

    private void InitiateMovement(UGCElement element)
    {
        if (TryFindTrack<PositionTrack>(element, selectedClip!, out var track))
        {
            var end = track.GetTypedModel().End = FindRandomEndPosition(element);
            if (element is AvatarElement && element.Transform.WorldToLocalPoint(end).X < 0f)
                FlipSelected();
        }

        CreateLine(element, selectedClip!);
    }

    private void DisableMovement(UGCElement element)
    {
        RemoveLine(element);
        UpdateSelectedElementPosition();
        UpdateSelectedElementRotation();
        UpdateSelectedElementScale();
    }

    /// <summary>Chooses a random end for a movement. Several are tried, because at the edge of the page some would hardly move the element.</summary>
    private Vector3 FindRandomEndPosition(UGCElement element) => Enumerable.Range(0, EndsToTry)
        .Select(attempt => ApplyCanvasBounds(FindAnyEnd(element, attempt), element))
        .MaxBy(end => MathF.Min(MinEndDistance, Vector3.Distance(end, element.Transform.Position)));

    /// <summary>
    /// Proposes an end for a movement. Avatars walk forwards, or backwards at every second attempt, and never upwards. Other elements move in any
    /// direction but down, where the item panel would cover the end.
    /// </summary>
    private Vector3 FindAnyEnd(UGCElement element, int attempt)
    {
        if (element is AvatarElement)
        {
            var way = Offset(selectedClip!.GetDuration() * DurationToWalkDistanceMultiplier, Random.Shared.Next(90, 96));
            return element.Transform.LocalToWorldPoint(int.IsEvenInteger(attempt) ? way : way with { X = -way.X });
        }

        var distance = MinEndDistance + Random.Shared.NextSingle() * (MaxEndDistance - MinEndDistance);
        return element.Transform.Position + Vector3.Transform(Offset(distance, Random.Shared.Next(-90, 91)), Camera.Transform.Rotation);

        static Vector3 Offset(float distance, int degrees)
        {
            var (sine, cosine) = MathF.SinCos(degrees * Maths.DegreesToRadians);
            return new Vector3(distance * sine, distance * cosine, 0f);
        }
    }

    /// <summary>Moves a point so far back over the page that an element at this point does not reach beyond the edges.</summary>
    private Vector3 ApplyCanvasBounds(Vector3 point, UGCElement element)
    {
        var (rotation, size) = (Camera.Transform.Rotation, Vector3.Abs(element.GetGlobalSize()).AsVector2());
        var room = Vector2.Max(Vector2.Zero, ArtBookPage.Size - size) / 2f;
        var middle = Vector3.Transform(element.GetGlobalCenter() - element.Transform.Position, Quaternion.Inverse(rotation)).AsVector2();
        var onPage = Vector3.Transform(point, Quaternion.Inverse(rotation));
        return Vector3.Transform(Vector3.Clamp(onPage, new(-room - middle, onPage.Z), new(room - middle, onPage.Z)), rotation);
    }

    private void CreateLine(UGCElement element, MovieClip clip)
    {
        if (!TryFindTrack<PositionTrack>(element, clip, out var track))
            return;

        var way = track.GetTypedModel();
        var line = LineController.AddLine(way.Start, way.End);
        line.Walker = element;
        line.StartPressed += () => HandlePressOnLineCap(element, MovieEditMode.EditClipStart);
        line.EndPressed += () => HandlePressOnLineCap(element, MovieEditMode.EditClipEnd);
        movementLines[element] = line;
    }

    private void RemoveLine(UGCElement element)
    {
        if (movementLines.Remove(element, out var line))
            LineController.RemoveLine(line);
    }

    /// <summary>Keeps the line at the end that is being dragged, and turns an avatar in the direction in which it will walk.</summary>
    private void FollowManipulation(UGCElement element, MovieEditMode mode)
    {
        if (movementLines.TryGetValue(element, out var line))
        {
            if (mode == MovieEditMode.EditClipEnd)
                LineController.SetLineEnd(line, element.Transform.Position);
            else
                LineController.SetLineStart(line, element.Transform.Position);
        }

        if (element is not AvatarElement || mode == MovieEditMode.EditClipStartAndEnd || !TryFindTrack<PositionTrack>(element, selectedClip!, out var track))
            return;

        var way = track.GetTypedModel();
        var start = mode == MovieEditMode.EditClipStart ? 0f : element.Transform.WorldToLocalPoint(way.Start).X;
        var end = mode == MovieEditMode.EditClipEnd ? 0f : element.Transform.WorldToLocalPoint(way.End).X;
        if (end < start)
            FlipSelected();
    }

    /// <summary>Finds out from a clip's tracks which elements move in it, and draws their lines.</summary>
    private void FindMovingElements(MovieClip clip)
    {
        HashSet<UGCElement> moving = [.. clip.Tracks.Where(track => StartEndDiffer(track.GetModel())).Select(track => track.Element).OfType<UGCElement>()];
        LineController.RemoveAll();
        movementLines.Clear();
        foreach (var element in AllElements())
        {
            editModes[element] = moving.Contains(element) ? MovieEditMode.EditClipStart : MovieEditMode.EditClipStartAndEnd;
            if (!moving.Contains(element) || !TryFindTrack<VisibilityTrack>(element, clip, out var visibility) || !visibility.Visible)
                continue;

            CreateLine(element, clip);
            SetLineUnfocused(element);
        }
    }

    private void ResetElementEditModes()
    {
        foreach (var (element, mode) in editModes)
        {
            if (mode == MovieEditMode.EditClipEnd)
                editModes[element] = MovieEditMode.EditClipStart;
        }
    }
}
