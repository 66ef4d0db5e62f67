/*
 * Turns edits into track data. Editing commands, the Manipulator's drag events and the elements'
 * own change events end either in Record, which alters a track that the selected clip already has,
 * or in Replace, which puts a new track in its place. For values with a start and an end, GetMode
 * tells UpdateTrackModel which of the two to write. AddDefaultElementTracks gives a clip the
 * tracks that Record later looks for. The handlers are attached and detached in pairs of methods,
 * which must list the same events.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Vyx2.Avatars;
using Zephra.Account;

namespace Vyx2.Creations;

/// <remarks>When the player has changed an element, its new state is written into the tracks of the selected clip.</remarks>
public sealed partial class MovieEditor
{
    public override void FlipSelected()
    {
        // The base class flips the element itself. RecordFlip only negates the stored values and
        // does not read the new ones, so it has to run exactly once for each flip.
        base.FlipSelected();
        if (GetSelectedElement() is { } element)
            RecordFlip(element);
    }

    public override void FlipBackground()
    {
        base.FlipBackground();
        if (BackgroundElement is { } background)
            RecordFlip(background);
    }

    public override void CycleSelectedEffectIntensity()
    {
        base.CycleSelectedEffectIntensity();
        // The intensity is read after the base class has moved it on; before that call the old
        // value would be stored.
        if (EffectElement is { } effect)
            Record<IntensityTrack>(effect, track => track.GetTypedModel().Value = effect.GetEffectElementModel().EffectIntensity);
    }

    public override void FitByWidth(UGCElement element, float size)
    {
        base.FitByWidth(element, size);
        // Fitting may change the scale or the size, so both are recorded once the base class has
        // finished.
        RecordScaleAndSize(element);
    }

    public override void FitByHeight(UGCElement element, float size)
    {
        base.FitByHeight(element, size);
        RecordScaleAndSize(element);
    }

    /// <summary>Finds the element's first track of a kind in a clip.</summary>
    private static bool TryFindTrack<T>(UGCElement element, MovieClip clip, [NotNullWhen(true)] out T? track)
        where T : Track
    {
        track = clip.Tracks.OfType<T>().FirstOrDefault(track => track.Element == element);
        return track is not null;
    }

    /// <summary>
    /// Tells whether a track changes during its clip, with small limits so that rounding does not
    /// count as movement. The distance is squared: a move of 0.003 gives 0.000009 and counts as
    /// none, while 0.004 gives 0.000016 and counts. Colours are compared in pairs and their
    /// differences added up, and Zip ignores the surplus if one array is longer. Other kinds of
    /// model count as unchanged.
    /// </summary>
    private static bool StartEndDiffer(TrackModel model) => model switch
    {
        TrackModel<Vector3> way => Vector3.DistanceSquared(way.Start, way.End) > 0.00001f,
        TrackModel<Quaternion> turn => RotationTrack.AngleBetween(turn.Start, turn.End) > 0.001f,
        TrackModel<Color[]> colors => colors.Start.Zip(colors.End).Sum(pair => Difference(pair.First, pair.Second)) > 0.01f,
        _ => false,
    };

    private static float Difference(Color a, Color b) => MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) + MathF.Abs(a.A - b.A);

    private static void UpdateTrackModel<T>(TrackModel<T> model, T value, MovieEditMode mode)
    {
        // Each test excludes one end, so any mode other than the two single ones writes both. With
        // Start 1, End 5 and the value 3, EditClipStart gives 3 and 5, EditClipEnd gives 1 and 3,
        // and EditClipStartAndEnd gives 3 and 3.
        if (mode != MovieEditMode.EditClipEnd)
            model.Start = value;
        if (mode != MovieEditMode.EditClipStart)
            model.End = value;
    }

    /// <summary>
    /// Writes the element's present state into the clip as tracks. Start and end are equal, so the
    /// element keeps still until one end is edited. Which tracks are added depends on the element's
    /// type, and a kind left out here is later skipped by Record.
    /// </summary>
    private static void AddDefaultElementTracks(UGCElement element, MovieClip clip, bool ignoreIfExists)
    {
        var (place, model) = (element.Transform, element.GetModel());
        Add(new PositionTrackModel { Start = place.LocalPosition, End = place.LocalPosition });
        Add(new RotationTrackModel { Start = place.LocalRotation, End = place.LocalRotation });
        Add(new ScaleTrackModel { Start = place.LocalScale, End = place.LocalScale });
        Add(new VisibilityTrackModel { Value = true });
        if (element is EffectElement effect)
            Add(new IntensityTrackModel { Value = effect.GetEffectElementModel().EffectIntensity });
        if (element is AvatarElement avatar)
        {
            Add(new MoodTrackModel { Value = avatar.Mood });
            // OnEmoteChanged removes the mood state track when an emote is set, so none is added
            // here beside an emote.
            if (!TryFindTrack<EmoteTrack>(avatar, clip, out _))
                Add(new MoodStateTrackModel { Value = avatar.MoodAnimationState });
        }

        if (element is PropAs2DElement prop)
        {
            // A prop stands still until the player lets it move, even if it is a copy of one that moves.
            Add(new PropAnimationStateTrackModel());
            if (TryFindTrack<PropAnimationStateTrack>(prop, clip, out var state))
                state.GoToStart();
        }

        // The size is global, as in UpdateTrackSize, whereas position, rotation and scale are
        // local to the parent.
        if (element is IResizable)
            Add(new SizeTrackModel { Start = element.GetGlobalSize(), End = element.GetGlobalSize() });
        if (model is UGCTextModel text)
            Add(TextTrackOf(text));
        // Without colours there is no track, and OnColorsUpdated then has nothing to record into.
        if (element is ColorableUGCElement colorable && colorable.GetColors() is { Count: > 0 } colors)
        {
            // The copy keeps the track apart from the element's own list. Start and End share this
            // one array, so colours must be changed by assigning a new array, not by writing into
            // it.
            Color[] shown = [.. colors];
            Add(new ColorTrackModel { Start = shown, End = shown });
        }

        void Add(TrackModel track) => clip.AddTrack(track, element, ignoreIfExists);
    }

    private static TextElementTrackModel TextTrackOf(UGCTextModel text)
    {
        var track = new TextElementTrackModel();
        track.TakeFrom(text);
        return track;
    }

    /// <summary>
    /// Must be undone by UnfollowDrags before it is called again, or each drag would be recorded
    /// twice. All kinds of drag share the same two handlers, because StoppedManipulating records
    /// everything that a drag can change.
    /// </summary>
    private void FollowDrags()
    {
        Manipulator.StartedDraggingElement += StartedManipulating;
        Manipulator.StartedDraggingCorner += StartedManipulating;
        Manipulator.StartedDraggingRotationHandle += StartedManipulating;
        Manipulator.StartedDraggingResizeHandle += StartedManipulating;
        Manipulator.StartedDraggingMovementHandle += StartedManipulating;
        Manipulator.StoppedDraggingElement += StoppedManipulating;
        Manipulator.StoppedDraggingCorner += StoppedManipulating;
        Manipulator.StoppedDraggingRotationHandle += StoppedManipulating;
        Manipulator.StoppedDraggingResizeHandle += StoppedManipulating;
        Manipulator.StoppedDraggingMovementHandle += StoppedManipulating;
    }

    /// <summary>
    /// Has to name the same events and handlers as FollowDrags; one left out would still call this
    /// editor while it is disabled.
    /// </summary>
    private void UnfollowDrags()
    {
        Manipulator.StartedDraggingElement -= StartedManipulating;
        Manipulator.StartedDraggingCorner -= StartedManipulating;
        Manipulator.StartedDraggingRotationHandle -= StartedManipulating;
        Manipulator.StartedDraggingResizeHandle -= StartedManipulating;
        Manipulator.StartedDraggingMovementHandle -= StartedManipulating;
        Manipulator.StoppedDraggingElement -= StoppedManipulating;
        Manipulator.StoppedDraggingCorner -= StoppedManipulating;
        Manipulator.StoppedDraggingRotationHandle -= StoppedManipulating;
        Manipulator.StoppedDraggingResizeHandle -= StoppedManipulating;
        Manipulator.StoppedDraggingMovementHandle -= StoppedManipulating;
    }

    private void StartedManipulating() => manipulating = true;

    /// <summary>Records position, rotation and scale after any drag; those that were not dragged have not changed.</summary>
    private void StoppedManipulating()
    {
        manipulating = false;
        UpdateSelectedElementPosition();
        UpdateSelectedElementRotation();
        UpdateSelectedElementScale();
    }

    private void UpdateSelectedElementPosition() => RecordSelected<PositionTrack>(UpdateTrackPosition);

    private void UpdateSelectedElementRotation() => RecordSelected<RotationTrack>(UpdateTrackRotation);

    private void UpdateSelectedElementScale()
    {
        if (TargetUGCElement is { } element)
            RecordScaleAndSize(element);
    }

    /// <summary>
    /// Scale and size live in separate tracks. An element that has no size track only gets its
    /// scale recorded.
    /// </summary>
    private void RecordScaleAndSize(UGCElement element)
    {
        Record<ScaleTrack>(element, UpdateTrackScale);
        Record<SizeTrack>(element, UpdateTrackSize);
    }

    private void RecordSelected<T>(Action<T> record)
        where T : Track
    {
        if (TargetUGCElement is { } element)
            Record(element, record);
    }

    /// <summary>
    /// Drops the change silently if no clip is selected or the element has no track of this kind
    /// there. The search has ended before the action runs, so the action may even remove the track,
    /// as Remove does.
    /// </summary>
    private void Record<T>(UGCElement element, Action<T> record)
        where T : Track
    {
        if (selectedClip is not null && TryFindTrack<T>(element, selectedClip, out var track))
            record(track);
    }

    /// <summary>
    /// The element cannot be null here: Record finds the track by its element, and
    /// UpdateAllElementPositions filters out tracks without one.
    /// </summary>
    private void UpdateTrackPosition(PositionTrack track) => UpdateTrackModel(track.GetTypedModel(), track.Element!.Transform.LocalPosition, GetMode(track.Element));

    private void UpdateTrackRotation(RotationTrack track) => UpdateTrackModel(track.GetTypedModel(), track.Element!.Transform.LocalRotation, GetMode(track.Element));

    /// <summary>Records the scale. Start and end get the same sign, so that the element does not flip over during the clip.</summary>
    private void UpdateTrackScale(ScaleTrack track)
    {
        // CopySign keeps the width of each end and takes only the sign from the current scale.
        // With Start.X 2, End.X 3 and a current X of -1.5 in EditClipEnd, End.X becomes -1.5 and
        // Start.X becomes -2.
        var (way, scale) = (track.GetTypedModel(), track.Element!.Transform.LocalScale);
        UpdateTrackModel(way, scale, GetMode(track.Element));
        (way.Start.X, way.End.X) = (MathF.CopySign(way.Start.X, scale.X), MathF.CopySign(way.End.X, scale.X));
    }

    private void UpdateTrackSize(SizeTrack track) => UpdateTrackModel(track.GetTypedModel(), track.Element!.GetGlobalSize(), GetMode(track.Element));

    private void UpdateTrackColors(ColorTrack track)
    {
        // A new array is made for each update, so the colours stored earlier for the other end
        // stay as they were.
        if ((track.Element as ColorableUGCElement)?.GetColors() is { } colors)
            UpdateTrackModel(track.GetTypedModel(), [.. colors], GetMode(track.Element!));
    }

    /// <summary>Mirrors the element at the start and at the end of the clip.</summary>
    private void RecordFlip(UGCElement element)
    {
        // GetMode is not asked, because both ends must turn together: X values of 1 and 2 become
        // -1 and -2. A second call restores them.
        Record<ScaleTrack>(element, track => Mirror(track.GetTypedModel()));
        Record<SizeTrack>(element, track => Mirror(track.GetTypedModel()));

        static void Mirror(TrackModel<Vector3> way) => (way.Start.X, way.End.X) = (-way.Start.X, -way.End.X);
    }

    /// <summary>
    /// The checks are independent, so an element that fits several types gets the handlers of each.
    /// Calling this twice for one element would make its changes arrive twice.
    /// </summary>
    private void SubscribeToContentChanges(UGCElement element)
    {
        if (element is AvatarElement avatar)
        {
            avatar.MoodChanged += OnMoodChanged;
            avatar.MoodStateChanged += OnMoodStateChanged;
            avatar.EmoteChanged += OnEmoteChanged;
            avatar.EmoteReset += OnEmoteReset;
            avatar.CarriableChanged += OnCarriableChanged;
        }

        if (element is PropAs2DElement prop)
            prop.PropAnimationStateChanged += OnPropAnimationStateChanged;
        if (element is ColorableUGCElement colorable)
            colorable.ColorsUpdated += OnColorsUpdated;
        if (element is UGCTextElement text)
        {
            text.Updated += OnTextUpdated;
            text.PasswordTakenBack += OnPasswordTakenBack;
        }
    }

    /// <summary>
    /// Mirrors SubscribeToContentChanges. A handler added there must be removed here too, or the
    /// element would keep a reference to the editor and go on calling it.
    /// </summary>
    private void UnsubscribeFromContentChanges(UGCElement element)
    {
        if (element is AvatarElement avatar)
        {
            avatar.MoodChanged -= OnMoodChanged;
            avatar.MoodStateChanged -= OnMoodStateChanged;
            avatar.EmoteChanged -= OnEmoteChanged;
            avatar.EmoteReset -= OnEmoteReset;
            avatar.CarriableChanged -= OnCarriableChanged;
        }

        if (element is PropAs2DElement prop)
            prop.PropAnimationStateChanged -= OnPropAnimationStateChanged;
        if (element is ColorableUGCElement colorable)
            colorable.ColorsUpdated -= OnColorsUpdated;
        if (element is UGCTextElement text)
        {
            text.Updated -= OnTextUpdated;
            text.PasswordTakenBack -= OnPasswordTakenBack;
        }
    }

    private void OnMoodChanged(AvatarElement avatar) => Replace<MoodTrack>(avatar, new MoodTrackModel { Value = avatar.Mood });

    private void OnMoodStateChanged(AvatarElement avatar) => Replace<MoodStateTrack>(avatar, new MoodStateTrackModel { Value = avatar.MoodAnimationState });

    private void OnEmoteChanged(AvatarElement avatar)
    {
        // The emote takes the place of the mood state, so that the clip does not hold both for
        // this avatar.
        Remove<MoodStateTrack>(avatar);
        Replace<EmoteTrack>(avatar, new EmoteTrackModel { Value = avatar.Emote });
    }

    /// <summary>Records that the avatar stands instead of making its emote, or walks if it has a way to go.</summary>
    private void OnEmoteReset(AvatarElement avatar)
    {
        // This must come before the emote track is removed, because the test looks for it. The
        // avatar walks only if it had an emote in this clip and a single end is being edited; in
        // EditClipStartAndEnd it keeps its state.
        if (selectedClip is not null && TryFindTrack<EmoteTrack>(avatar, selectedClip, out _) && GetMode(avatar) != MovieEditMode.EditClipStartAndEnd)
            avatar.Pose.MoodAnimationState = SkeletalAvatarConstants.AnimationWalk;
        Remove<EmoteTrack>(avatar);
        // The state is read after the possible change to walking. A mood state track that already
        // exists is kept.
        selectedClip?.AddTrack(new MoodStateTrackModel { Value = avatar.MoodAnimationState }, avatar, ignoreIfExists: true);
    }

    private void OnCarriableChanged(AvatarElement avatar) => Replace<CarriableTrack>(avatar, new CarriableTrackModel { Value = avatar.Carriable });

    private void OnPropAnimationStateChanged(PropAs2DElement prop) =>
        Replace<PropAnimationStateTrack>(prop, new PropAnimationStateTrackModel { Value = prop.AnimationState });

    /// <summary>
    /// Colours can differ between start and end, so the track is altered in place; replacing it
    /// would lose the end that is not being edited.
    /// </summary>
    private void OnColorsUpdated(ColorableUGCElement element) => Record<ColorTrack>(element, UpdateTrackColors);

    private void OnTextUpdated(UGCTextElement element) => Record<TextElementTrack>(element, track => track.GetTypedModel().TakeFrom((UGCTextModel)element.GetModel()!));

    /// <summary>Changes all clips, because the click that ended the writing may have made a new one with the same text.</summary>
    private void OnPasswordTakenBack(UGCTextElement element, string before)
    {
        foreach (var clip in movieViewer.Clips)
        {
            // Only a text that is a password as a whole is put back. Clips in which the element
            // has another text, or no text track, stay as they are.
            if (TryFindTrack<TextElementTrack>(element, clip, out var track) && track.GetTypedModel() is var text && CheckForPassword.IsWholePasswordIn(text.Text))
                text.Text = before;
        }
    }

    /// <summary>
    /// Record has already checked selectedClip when the action runs. Only the first matching track
    /// is removed, and having none is no error.
    /// </summary>
    private void Remove<T>(UGCElement element)
        where T : Track => Record<T>(element, track => selectedClip!.RemoveTrack(track));

    /// <summary>
    /// Adds the new track even if there was no old one, unlike Record, so an avatar gets its first
    /// emote or carriable track this way.
    /// </summary>
    private void Replace<T>(UGCElement element, TrackModel model)
        where T : Track
    {
        Remove<T>(element);
        selectedClip?.AddTrack(model, element);
    }

    /// <summary>
    /// Needs a selected clip; RecordOrder makes sure of that before calling.
    /// </summary>
    private void UpdateAllElementPositions()
    {
        foreach (var track in selectedClip!.Tracks.OfType<PositionTrack>().Where(track => track.Element is not null))
            UpdateTrackPosition(track);
    }

    /// <summary>Records the order of the elements at both ends of the clip. The positions at the end that is not shown are calculated.</summary>
    private void RecordOrder()
    {
        if (selectedClip is not { } clip)
            return;

        // The shown positions are stored first, for inactive elements too. In EditClipStartAndEnd
        // this already writes both ends.
        UpdateAllElementPositions();
        var tracks = clip.Tracks.OfType<PositionTrack>().Where(track => track.Element is { Active: true }).ToList();
        // Collects the positions at the end that is not shown: Start in EditClipEnd, otherwise
        // End. Each element may have only one position track in the clip, because ToDictionary
        // throws on a repeated key.
        var opposite = tracks.ToDictionary(track => track.Element!, track => GetMode(track.Element!) == MovieEditMode.EditClipEnd ? track.GetTypedModel().Start : track.GetTypedModel().End);
        Manipulator.SortByDepth(opposite);
        foreach (var track in tracks)
        {
            // The positions are read back from the dictionary after SortByDepth has worked on it.
            // In EditClipStart the result goes to End and in EditClipEnd to Start, so the shown
            // end keeps what was recorded above. In other modes nothing more is written.
            var (way, mode, position) = (track.GetTypedModel(), GetMode(track.Element!), opposite[track.Element!]);
            if (mode == MovieEditMode.EditClipStart)
                way.End = position;
            else if (mode == MovieEditMode.EditClipEnd)
                way.Start = position;
        }
    }
}
