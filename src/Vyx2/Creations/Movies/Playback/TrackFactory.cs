/*
 * Turns stored track models into the tracks that play them. Create looks up the model's runtime
 * type in a shared table of constructors, and its second overload also ties the track to an
 * element. A new kind of track needs an entry in the table, or its models yield null.
 */
namespace Vyx2.Creations;

/// <summary>Creates the object that plays a track from the track's stored data.</summary>
public sealed class TrackFactory
{
    /// <summary>
    /// Each key is the very type to which its maker casts. The lookup uses the exact type, so a
    /// subclass of a listed model is not found.
    /// </summary>
    private static readonly Dictionary<Type, Func<TrackModel, Track>> Makers = new()
    {
        [typeof(PositionTrackModel)] = model => new PositionTrack((PositionTrackModel)model),
        [typeof(RotationTrackModel)] = model => new RotationTrack((RotationTrackModel)model),
        [typeof(ScaleTrackModel)] = model => new ScaleTrack((ScaleTrackModel)model),
        [typeof(VisibilityTrackModel)] = model => new VisibilityTrack((VisibilityTrackModel)model),
        [typeof(IntensityTrackModel)] = model => new IntensityTrack((IntensityTrackModel)model),
        [typeof(MoodTrackModel)] = model => new MoodTrack((MoodTrackModel)model),
        [typeof(MoodStateTrackModel)] = model => new MoodStateTrack((MoodStateTrackModel)model),
        [typeof(EmoteTrackModel)] = model => new EmoteTrack((EmoteTrackModel)model),
        [typeof(CarriableTrackModel)] = model => new CarriableTrack((CarriableTrackModel)model),
        [typeof(SizeTrackModel)] = model => new SizeTrack((SizeTrackModel)model),
        [typeof(ColorTrackModel)] = model => new ColorTrack((ColorTrackModel)model),
        [typeof(TextElementTrackModel)] = model => new TextElementTrack((TextElementTrackModel)model),
        [typeof(PropAnimationStateTrackModel)] = model => new PropAnimationStateTrack((PropAnimationStateTrackModel)model),
    };

    /// <summary>Returns null for stored data that cannot be played.</summary>
    public Track? Create(TrackModel model) => Makers.GetValueOrDefault(model.GetType())?.Invoke(model);

    /// <summary>
    /// The element's id goes into the model first, so that the stored data can find the element
    /// again after loading.
    /// </summary>
    public Track? Create(TrackModel model, UGCElement element)
    {
        model.ElementId = element.Id;
        var track = Create(model);
        track?.Element = element;
        return track;
    }
}
