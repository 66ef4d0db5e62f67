/*
 * Feeds creation documents to a viewer and checks what is built, drawn, typed, played or refused.
 * The constructor starts the framework and adds the viewer to a page; xUnit makes a new instance
 * for each test, so tests do not see each other's elements. Whole documents go through SetModel,
 * while Add makes a single element through CreateElement on the same viewer. Both return tasks
 * that Finish must drive to their end before anything is asserted. Animation, typing and sound
 * then move on only as the tests run frames or seconds.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Skeletons;
using Gallery.Offline;
using Gallery.Pages;
using Vyx2;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;
using Zephra.Tests;

namespace EndToEnd.Creations;

public sealed class ElementTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the runtime exists before the
    /// framework is started; Dispose ends it after each test.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());
    private readonly Warnings warnings = new();
    private readonly UGCViewer viewer;

    public ElementTests()
    {
        OfflineFramework.Start();
        AvatarSetup.Initialize();
        new KnownPrivacy().Install();
        viewer = CreationPage.AddViewer();
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Every_element_of_the_sample_is_built_and_drawn()
    {
        var document = SampleCreation.Create();

        Finish(viewer.SetModel(document, default));

        // Each element becomes one direct child of the viewer, so a skipped or doubled element
        // changes this count.
        Assert.Equal(document.Elements!.Count, viewer.Transform.ChildCount);
        Assert.InRange(viewer.GenerateSnapshot().GetPixel(500, 500).B, 0.72f, 0.8f);
        warnings.AssertNone();
    }

    [Fact]
    public void Damaged_documents_that_can_be_read_are_shown_or_refused_without_leaving_anything_behind()
    {
        var sample = SampleCreation.Create();
        sample.Elements!.RemoveAll(element => element is AvatarElementModel);
        // Counted once before the loop, so a root object left behind by one document fails the
        // comparison for that document.
        var roots = viewer.SceneObject.Scene.Roots.Count;
        // The chain is lazy: Take(150) stops it as soon as enough documents were read, and the
        // other mutations are not made. Null results drop out through OfType, but an exception
        // from Deserialize would fail the test, so unreadable bytes must come back as null.
        var readable = Mutations.Of(SerializationUtility.Serialize(sample), 2_000).Select(SerializationUtility.Deserialize<UGCModel>).OfType<UGCModel>();

        foreach (var document in readable.Take(150))
        {
            var load = viewer.SetModel(document, default);
            // Waits for completion instead of for the load itself, so that a failed load leaves
            // its exception in the task to be judged below.
            Finish(App.Loop.Until(() => load.IsCompleted));
            RunFrames();
            viewer.SnapshotCamera!.TakePicture(32, 32).Destroy();

            // A task wraps what was thrown in an AggregateException, hence InnerException. Null
            // means that the document was shown; InvalidDataException is the one accepted way of
            // refusing it.
            Assert.True(load.Exception?.InnerException is null or InvalidDataException, load.Exception?.ToString());
            Assert.Equal(roots, viewer.SceneObject.Scene.Roots.Count);
        }
    }

    [Fact]
    public void A_document_without_end_shows_as_much_as_an_editor_could_have_put_into_it()
    {
        var document = new UGCModel { Elements = [.. Enumerable.Range(0, 30).Select(_ => new AvatarElementModel())] };
        document.Elements.AddRange(Enumerable.Range(0, 6_000).Select(_ => new QuadElementModel()));

        Finish(viewer.SetModel(document, default));

        // 6,030 elements go in and 2,490 are built: the surplus is left out and the load still
        // succeeds.
        Assert.Equal(2_490, viewer.Transform.ChildCount);
    }

    [Fact]
    public void Elements_that_nothing_can_make_cost_one_warning_and_not_the_creation()
    {
        var document = SampleCreation.Create();
        var sound = document.Elements!.Count;
        // A cast accepts a number that the enum does not define, which is how an unknown type gets
        // into the document.
        document.Elements.AddRange([new CameraElementModel(), new SpriteElementModel((UGCElementType)999)]);

        Finish(viewer.SetModel(document, default));

        // Two elements cannot be made, yet the warning count is one, and the sound elements are
        // all there.
        Assert.Equal((sound, 1), (viewer.Transform.ChildCount, warnings.Count));
    }

    /// <summary>
    /// Made singly, such an element throws, whereas SetModel only warns. Assert.Throws wants the
    /// exact type, so the exception has to arrive unwrapped.
    /// </summary>
    [Fact]
    public void No_document_brings_a_camera() => Assert.Equal(
        "Missing supporting factory for element with type: Camera", Assert.Throws<ArgumentException>(() => Add<UGCElement>(new CameraElementModel())).Message);

    [Fact]
    public void What_a_document_lacks_or_overstates_does_not_keep_it_from_loading()
    {
        var text = Add<UGCTextElement>(new UGCTextModel { AlignmentIndex = -4, FontIndex = int.MaxValue, MaterialIndex = -7, BackgroundIndex = 99, Width = 1e30f, Colors = null });
        var effect = Add<EffectElement>(new EffectElementModel { AssetKey = "effect_stars", EffectIntensity = 9 });

        // Out-of-range indexes end at usable ones: -4 gives 2, int.MaxValue gives 1, -7 gives 1
        // and 99 gives 0. Negative values are therefore not simply raised to zero.
        Assert.Equal((2, 1, 1, 0), (text.GetAlignmentIndex(), text.GetFontIndex(), text.GetMaterialIndex(), text.GetBackgroundIndex()));
        // The intensity of 9 is lowered to 2 in the element's model, which the cycling below
        // starts from.
        Assert.Equal(2, effect.GetEffectElementModel().EffectIntensity);
        Assert.Equal(1f, Add<SpriteElement>(new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = "nothing" }).GetLocalSize().X);
        // A default Quaternion is all zeros and no rotation, so a missing one has to become the
        // identity.
        Assert.Equal(Quaternion.Identity, Add<UGCElement>(new AvatarElementModel()).Transform.LocalRotation);

        // Cycling from the highest level, 2, wraps round to 0, so only the first of the three
        // level objects stays active.
        effect.CycleEffectIntensity();
        Assert.Equal([true, false, false], effect.Transform.Children[0].Children.Select(level => level.SceneObject.ActiveSelf));
    }

    [Fact]
    public void A_text_keeps_its_colours_when_its_style_changes()
    {
        var text = Add<UGCTextElement>(new UGCTextModel { Width = 300f, MaterialIndex = 3, BackgroundIndex = 1 });
        text.UpdateColors([Color.Red, Color.Green, Color.Grey, Color.Blue]);

        text.SetFontAndMaterialIndex(1, 4);
        // Of the four colours given, the first and the last are reported after the change of
        // style.
        Assert.Equal([Color.Red, Color.Blue], text.GetColors());

        // Going to background 0 and back keeps the first colour, but the second returns as white
        // instead of blue.
        text.SetBackgroundIndex(0);
        text.SetBackgroundIndex(1);
        Assert.Equal([Color.Red, Color.White], text.GetColors());
    }

    [Fact]
    public void A_text_is_typed_after_the_second_selection_grows_and_keeps_what_the_filter_puts_back()
    {
        var model = new UGCTextModel { Width = 200f, Text = "Hi " };
        var text = Add<UGCTextElement>(model);
        var (height, toFilter) = (text.GetLocalSize().Y, "");
        // The handler reads the model before it replaces the text, so toFilter shows that the
        // typed text had reached the model when the event was raised.
        text.TextUpdated += typed =>
        {
            toFilter = model.Text!;
            typed.SetText("filtered");
        };

        // The first selection only selects, so the element can still be deleted; the second starts
        // typing, and from then on CanDelete is false.
        text.OnSelected();
        Assert.True(text.CanDelete());
        text.OnSelected();
        RunFrames();
        Keyboard.Type("Some words that need several lines :)");
        Assert.True(!text.CanDelete() && text.GetLocalSize().Y > height);

        text.OnDeselected();
        RunFrames(3);
        Assert.EndsWith(EmojiSymbolTranslator.Instance.TranslateEmoji(":)"), toFilter);
        // The replacement made inside the handler must survive the end of typing, in the element
        // as well as in its model.
        Assert.Equal(("filtered", "filtered"), (text.GetText(), model.Text));
    }

    [Fact]
    public void An_empty_text_is_typed_at_once()
    {
        var text = Add<UGCTextElement>(new UGCTextModel());

        // One selection is enough here because there is no text yet; a filled text needs two.
        text.OnSelected();
        RunFrames();
        Keyboard.Type("Hi");

        Assert.Equal("Hi", text.GetText());
    }

    [Fact]
    public void A_picture_shows_everybody_at_the_best_moment_and_nothing_that_invites_to_write()
    {
        viewer.SnapshotCamera!.Mask = 1;
        var dancer = SampleCreation.Create().Elements!.OfType<AvatarElementModel>().First();
        dancer.Emote = new AvatarEmoteModel { Name = "cheer" };
        var avatar = Add<AvatarElement>(dancer);
        Finish(App.Loop.Until(avatar.AvatarController.AnimationController.IsReady));
        RunSeconds(0.1);
        var first = viewer.GenerateSnapshot();
        // This empty text is added between the two snapshots and must not show in the second.
        Add<UGCTextElement>(new UGCTextModel { Width = 500f }).AddCollider();
        RunSeconds(1.1);

        var cheer = avatar.SceneObject.Get<SkeletonAnimator>()!.Tracks.GetCurrent(0)!;
        var moment = cheer.TrackTime;
        // The emote has moved on by 1.1 seconds, yet the bytes are equal: the snapshot picks its
        // own moment of the animation. The next check shows that it puts the track time back
        // afterwards.
        Assert.Equal(first.GetRawData(), viewer.GenerateSnapshot().GetRawData());
        Assert.Equal(moment, cheer.TrackTime);
        // An ordinary picture from the same camera differs, which proves that the equality above
        // is not trivial.
        Assert.NotEqual(first.GetRawData(), viewer.SnapshotCamera.TakePicture(first.Width, first.Height).GetRawData());
    }

    [Fact]
    public void A_shape_comes_back_as_large_as_it_was_made()
    {
        var model = new ResizeableSpriteElementModel { GraphicsKey = "shape_card", Scale = new Vector3(2f) };
        // The size is stored in the model without its scale: 4 by 6 at scale 2 becomes 2 by 3,
        // which the second element made from the same model reports.
        Add<ResizeableSpriteElement>(model).SetSize(new Vector3(4f, 6f, 0f));

        Assert.True(Maths.Same(new Vector2(2f, 3f), Add<ResizeableSpriteElement>(model).GetLocalSize().AsVector2()));
    }

    [Fact]
    public void Music_goes_on_after_a_pause_and_begins_anew_after_a_reset()
    {
        var music = Add<MusicElement>(new MusicElementModel(UGCElementType.Music) { AssetKey = "song_picnic" });
        Assert.False(music.AudioSource.IsPlaying);

        music.Active = true;
        music.FadeIn();
        RunSeconds(1);
        music.Pause();
        music.Resume();
        // Neither the position nor the fade starts over on Resume: after one second the song is
        // near 1 and the volume near half.
        Assert.InRange(music.AudioSource.Time, 0.9, 1.1);
        Assert.InRange(music.AudioSource.Volume, 0.45f, 0.55f);

        music.Reset();
        music.Resume();
        Assert.Equal(0, music.AudioSource.Time);
    }

    [Fact]
    public void A_prop_plays_its_animation_again_and_again_and_can_be_paused_and_begun_anew()
    {
        var fountain = Finish(new PropModelLoader(RoomModelSerializerFactory.GetSerializer(RoomConfig.Instance.LatestSerializerVersion)).Load("fountain", default));
        var prop = Add<PropAs2DElement>(new PropAs2DElementModel(UGCElementType.PropAs2DElement, fountain) { AnimationState = "idle" });
        var animator = prop.GetInChildren<Animator>()!;

        prop.SetAnimationState("splash");
        // Long enough for the clip to start over. If it lasts 1.25 seconds, 1.8 seconds are 1.44
        // rounds, read as 0.44; without looping the value would not fall below 0.5.
        RunSeconds(1.8);
        Assert.True(animator.GetState().IsName("splash"));
        Assert.InRange(animator.GetState().NormalisedTime, 0.1f, 0.5f);

        prop.Pause();
        var moment = animator.GetState().NormalisedTime;
        RunSeconds(0.5);
        Assert.Equal(moment, animator.GetState().NormalisedTime);

        prop.Reset();
        Assert.Equal(0f, animator.GetState().NormalisedTime);
        prop.Resume();
        RunSeconds(0.5);
        Assert.InRange(animator.GetState().NormalisedTime, 0.3f, 0.5f);
    }

    [Theory]
    [InlineData(ItemTags.Sticker, "sticker_sun", UGCElementType.Sprite)]
    [InlineData(ItemTags.Shape, "shape_card", UGCElementType.ResizeableSprite)]
    [InlineData(ItemTags.Text, null, UGCElementType.Text)]
    [InlineData(ItemTags.TextWidget, null, UGCElementType.WidgetText)]
    [InlineData(ItemTags.ClearWidget, null, UGCElementType.WidgetClear)]
    [InlineData(ItemTags.Music, "song_picnic", UGCElementType.Music)]
    [InlineData(ItemTags.Home, "bench", UGCElementType.PropAs2DElement)]
    [InlineData(ItemTags.Emote, "wave", UGCElementType.Emote)]
    [InlineData("331", "effect_stars", UGCElementType.Effect)]
    public void An_item_becomes_the_element_that_its_tag_stands_for(string tag, string? asset, UGCElementType type)
    {
        var item = new VYXManagedContentFactory().CreateItemRelation(new ItemDescription { Tags = [new(tag)], GraphicsResourceIdentifier = asset }, null, null);

        // The item selects the factory, which makes the model; building an element from that model
        // then shows that the viewer knows the type too.
        var model = Finish(App.Resources.Load<UGCModelFactory>("config/UGCModelFactory").GetElementFactory(item).CreateModel(item, default))!;

        Assert.Equal(type, Add<UGCElement>(model).GetModel()!.Type);
    }

    /// <summary>
    /// The cast makes a test fail when the viewer builds another kind of element than the test
    /// expects.
    /// </summary>
    private T Add<T>(UGCElementModel model)
        where T : UGCElement => (T)Finish(viewer.CreateElement(model, default))!;
}
