/*
 * Turns the sample creation into a movie model by tilting the whole page, renumbering its elements
 * and giving them tracks. Create first moves the elements, then fills the first clip through the
 * local Add, and derives the second clip from the finished tracks of the first. Ids tie it all
 * together: tracks, subtitles and avatar properties refer to elements by id, so the renumbering
 * has to come before any of them.
 */
using System.Numerics;
using Engine;
using Vyx2.Creations;
using Vyx2.Rooms;

namespace Gallery.Pages;

/// <summary>The sample creation as a movie of two clips, with a track of every kind.</summary>
internal static class SampleMovie
{
    public static MovieModel Create()
    {
        var sample = SampleCreation.Create();
        // One rotation for positions, orientations and movement keeps the flat page flat while it
        // is tilted.
        var toPage = Maths.FromEuler(new Vector3(RoomConfig.Instance.XAxisRotation, -RoomConfig.Instance.YAxisRotation, 0f));
        foreach (var element in sample.Elements!)
        {
            // Ids run from 0 to 19 in the sample and from 1 to 20 here, so the element count used
            // for LastId below is also the highest id.
            element.Id = element.Id + 1;
            element.Position = Vector3.Transform(element.Position, toPage);
            element.Rotation = toPage;
        }

        var movie = new MovieModel { Elements = sample.Elements, Clips = [new MovieClipModel { Duration = 2f }], AvatarProperties = [], LastId = sample.Elements.Count };
        var (first, avatar) = (movie.Clips[0], Find<AvatarElementModel>());
        movie.AvatarProperties[avatar.Id] = new AvatarMovieProperty { AvatarActorName = "Robin" };
        first.Subtitles.Add(new SubtitleModel { ActorElementId = avatar.Id, Text = "Summer!" });
        foreach (var element in movie.Elements)
        {
            // Two units along the page's own x axis, not the world's. Static elements, such as the
            // gradient at the back, stay where they are.
            Vector3 way = element.Static ? default : Vector3.Transform(new Vector3(2f, 0f, 0f), toPage);
            Add(element, new PositionTrackModel { Start = element.Position, End = element.Position + way });
            Add(element, new RotationTrackModel { Start = toPage, End = toPage });
            Add(element, new ScaleTrackModel { Start = element.Scale, End = element.Scale });
            Add(element, new VisibilityTrackModel { Value = element is not WidgetElementModel });
        }

        Add(avatar, new MoodTrackModel());
        Add(avatar, new EmoteTrackModel { Value = avatar.Emote });
        // The avatar and its track share this one carriable object.
        Add(avatar, new CarriableTrackModel { Value = avatar.Carriable = new AvatarCarriableModel { Name = "icecream", IsInteracting = true } });
        Add(Find<EffectElementModel>(), new IntensityTrackModel { Value = 1 });
        Add(Find<PropAs2DElementModel>(), new PropAnimationStateTrackModel());
        // Starts at the size the card has in SampleCreation, so that it does not jump when the
        // clip begins.
        Add(Find<ResizeableSpriteElementModel>(), new SizeTrackModel { Start = new Vector3(5f, 1.3f, 1f), End = new Vector3(7f, 1.3f, 1f) });
        Add(Find<ResizeableSpriteElementModel>(), new ColorTrackModel { Start = [Color.Red], End = [Color.Blue] });
        var text = new TextElementTrackModel();
        text.TakeFrom(Find<UGCTextModel>());
        Add(Find<UGCTextModel>(), text);

        // Has to follow the last Add, since ConvertAll sees only the tracks present now.
        movie.Clips.Add(new MovieClipModel { Duration = 1f, Tracks = first.Tracks.ConvertAll(GoOn) });
        return movie;

        // Takes the first match in list order, derived types included, and throws if there is
        // none.
        T Find<T>()
            where T : UGCElementModel => movie.Elements.OfType<T>().First();

        void Add(UGCElementModel element, TrackModel track)
        {
            track.ElementId = element.Id;
            first.Tracks.Add(track);
        }

        static TrackModel GoOn(TrackModel track)
        {
            var next = track.CreateNext();
            next.ElementId = track.ElementId;
            return next;
        }
    }
}
