/*
 * Saves an avatar with its pictures and loads it again. Preview wires up a renderer and two
 * cameras, AvatarSavingController stores pictures and model, and AvatarModelHelper reads the model
 * back from its cache or, once that is cleared, from the backend. Further tests cover slow
 * answers, a sign-out in the middle of saving, a widget's own stage and a damaged record. They
 * share the signed-in player of the base class and the look services registered in the
 * constructor.
 */
using Engine;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Avatars;
using Zephra.Avatars;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;

namespace EndToEnd.Avatars;

public sealed class AvatarSavingTests : Dressing
{
    /// <summary>
    /// The base constructor has run by now, so managers and player exist. xUnit creates an instance
    /// for each test, which registers these anew.
    /// </summary>
    public AvatarSavingTests()
    {
        Services.Instance.Add(new UgcService());
        Controllers.RegisterWithType(typeof(LookController), new LookController());
        DataModels.Instance.Add(new LookDataModel());
    }

    [Fact]
    public void An_avatar_is_saved_with_its_pictures_and_without_what_is_tried_on_later()
    {
        var model = Owned(Outfit("boy_3"));
        ((IVyxAvatarEyesItem)model.GetItemByType("eyes")!).Spacing = 1.5f;
        Player.Session.Profile!.ModelResourcePathRaw = "the avatar that he entered the room with";
        // Taken before saving, so it is the yardstick for everything loaded later.
        var saved = AvatarModelHelper.SerializeModel(model);

        // Pictures wait only so many frames for clothes, so another avatar has them ready.
        Show(Outfit("boy_3")).Transform.Position = new(5f, 0f, 0f);
        Assert.True(Finish(new AvatarSavingController().SaveAvatarFromPreview(Preview(model))));
        // These changes touch the model that was saved and models that Load handed out. None may
        // reach the cached avatar, so each Load has to give out a copy.
        model.AddItem(Item("boy_top_hoodie", "top"));
        Load().RemoveTypes(["hair"]);
        ((IVyxAvatarEyesItem)model.GetItemByType("eyes")!).Spacing = -1f;
        ((SimpleVyxAvatarItemModel)Load().GetItemByType("top")!).Colors = [Color.Blue];
        Assert.Equal(saved, AvatarModelHelper.SerializeModel(Load()));

        var profile = Player.Session.Profile!;
        var (face, full) = (Picture(profile.SnapshotFaceResourcePath), Picture(profile.SnapshotFullResourcePath));
        Assert.Equal((320, 512), (face.Height, full.Height));
        Assert.Contains(model.SkinColor, face.GetPixels());

        // With the cache gone the model has to come from the backend, which proves that it was
        // really stored.
        AvatarModelHelper.ClearCache();
        Assert.Equal(saved, AvatarModelHelper.SerializeModel(Load()));
        Assert.Empty(Player.Log.Errors);
    }

    [Fact]
    public void No_portrait_is_taken_while_hair_and_clothes_are_still_on_their_way()
    {
        var outfit = Owned(Outfit("boy_3"));
        // The answers take longer than saving is willing to wait, so it must give up instead of
        // taking a picture without hair.
        Player.Backend.Control.AnswerAfter(TimeSpan.FromSeconds(30));

        Assert.Throws<TimeoutException>(() => Finish(new AvatarSavingController().SaveAvatarFromPreview(Preview(outfit))));
    }

    [Fact]
    public void An_avatar_that_is_stored_after_its_player_has_signed_out_is_not_the_one_of_the_next_player()
    {
        var outfit = Owned(Outfit("boy_3"));
        Show(Outfit("boy_3")).Transform.Position = new(5f, 0f, 0f);

        var saving = new AvatarSavingController().SaveAvatarFromPreview(Preview(outfit));
        // Signing out only once a request is under way catches the save in the middle.
        Until(static () => HttpRequest.IsAnyUnderWay);
        Player.Session.ClearIsLoggedIn();
        // The stored id is emptied here, so one found at the end could only have been written by
        // the old player's save.
        DataModels.Get<LookDataModel>().Reset();

        Assert.ThrowsAny<OperationCanceledException>(() => Finish(saving));
        Assert.Null(DataModels.Get<LookDataModel>().StoredUgcId);
    }

    [Fact]
    public void A_widget_shows_the_players_avatar_on_its_own_stage()
    {
        var model = Outfit();
        model.AddItem(Item("girl_top_hoodie", "top", Color.Blue));
        model.InventoryCompleted = true;
        // Filling the cache lets the stage find this model by profile id although nothing was
        // saved to the backend.
        AvatarModelHelper.SetCache(Player.ProfileId, model);
        var widget = new SceneObject("Avatar", rect: true);
        var picture = widget.AddComponent<RawImage>();
        picture.RectTransform.SizeDelta = new(200f, 300f);
        var stage = widget.AddComponent<AvatarUI>().Visualizer;

        Assert.True(Finish(stage.LoadAvatar(Player.ProfileId, CancellationToken.None)));
        stage.PlayAnimation("wave", loop: true);
        Settled(stage.GetInChildren<SkeletalAvatarRenderer>()!);
        // Rendered by hand once the figure has settled, so the widget's texture shows it fully
        // dressed.
        stage.RenderCamera!.Render();

        Assert.Contains(Color.Blue, picture.Texture!.GetPixels());
    }

    [Fact]
    public void A_damaged_avatar_comes_as_an_empty_one_which_is_never_repaired()
    {
        // A sound record is stored and entered in the profile first. Only then is it damaged, so
        // Load finds an avatar that exists but cannot be read.
        var record = Finish(Services.UgcService!.CreateAvatarSnapshotAsync(Player.ProfileId, "avatar", [new(AvatarModelHelper.SerializeModelRaw(Owned(Outfit())), "", "rawData")], CancellationToken.None));
        Finish(new SetProfileAttributesRequest(Player.ProfileId, record!.Id!).TrySend(CancellationToken.None));
        Player.Backend.Control.DamageAvatar(Player.ProfileId);

        var model = Load();

        Assert.Empty(model.GetAllItems());
        Assert.False(Finish(SkinColorFixer.FixSkinColor(model, CancellationToken.None)));
    }

    /// <summary>
    /// Grants the player each item of the outfit and returns the same instance, so the call can
    /// wrap Outfit. Each item needs an ItemId.
    /// </summary>
    private VyxAvatarModel Owned(VyxAvatarModel outfit)
    {
        foreach (var item in outfit.GetItems())
            Player.Backend.Control.GrantItem(Player.ProfileId, item.ItemId!);
        return outfit;
    }

    private static Texture Picture(string? id) => Texture.Decode(Finish(Services.UgcService!.GetUgcAsync(id!, CancellationToken.None))!, id!);

    private static SkeletalAvatarPreview Preview(VyxAvatarModel model)
    {
        var preview = new SceneObject("Preview").AddComponent<SkeletalAvatarPreview>();
        // Switched off before a frame can run, then wired by hand: renderer and cameras are in
        // place before the model is made active.
        preview.Enabled = false;
        preview.AvatarRenderer = Spawn(model);
        preview.SnapshotCamera = FaceCamera();
        preview.ThumbnailCamera = FaceCamera();
        preview.SetActiveSkeletalAvatarModel(model);
        return preview;

        static Camera FaceCamera()
        {
            var camera = new SceneObject("Camera").AddComponent<Camera>();
            camera.IsOrthographic = true;
            // Half the visible height: around 1.6 the camera sees from 1.27 to 1.93, which frames
            // the head.
            camera.OrthographicSize = 0.33f;
            camera.Transform.Position = new(0f, 1.6f, -10f);
            return camera;
        }
    }

    private VyxAvatarModel Load() => Finish(AvatarModelHelper.LoadModelFromProfileId(Player.ProfileId, CancellationToken.None))!;
}
