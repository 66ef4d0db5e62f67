/*
 * Stores an element's colours at the start and end of a clip. CreateNext copies the array, so
 * clips never share one.
 */
namespace Vyx2.Creations;

public sealed class ColorTrackModel : TrackModel<Color[]>
{
    public ColorTrackModel() => Start = End = [];

    public override TrackModel CreateNext() => new ColorTrackModel { Start = [.. End], End = [.. End] };

    public override void ShowStartIn(UGCElementModel element) => (element as ColorableUGCElementModel)?.Colors = Start;
}
