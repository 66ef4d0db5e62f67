/*
 * Dresses avatars, pets and a mannequin and judges them mainly by pictures: Seen counts pixels
 * near a colour, so clothes and skin get plain colours that can be told apart. Spawn hands over a
 * model and returns at once, while Show and Settled wait for items and animations, so a picture is
 * normally taken after them. Figures that share a scene stand five units apart, because the camera
 * in Seen would otherwise catch both.
 */
using System.Numerics;
using Engine;
using Engine.Particles;
using Engine.Skeletons;
using Vyx2.Avatars;

namespace EndToEnd.Avatars;

public sealed class AvatarRendererTests : Dressing
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_avatar_appears_once_and_whole_in_its_own_colours(bool baked)
    {
        var model = Outfit();
        model.AddItem(Item("girl_top_hoodie", "top", Color.Blue));
        model.SkinColorItem = new SimpleVyxAvatarSkinColorItem { SkinColor = Color.Green };
        var avatar = Spawn(model, baked);
        var told = new List<string>();
        // The handlers are added before another frame runs, so both events are caught, and a
        // second firing of either would lengthen the list.
        avatar.AllItemsEquippedAndReady += (_, _) => told.Add("equipped");
        avatar.SkinReady += _ => told.Add("ready");
        Assert.False(avatar.Get<SkeletonRenderer>()!.Enabled);

        Settled(avatar);

        Assert.Equal(["equipped", "ready"], told);
        // The picture has 120 x 300 = 36,000 pixels. The lower bound catches a missing garment,
        // the upper one a colour that spills over the rest.
        Assert.InRange(Seen(avatar, Color.Blue), 1000, 6000);
        Assert.InRange(Seen(avatar, Color.Green), 500, 3000);
        Assert.Empty(Player.Log.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Colours_follow_the_model_and_stay_with_their_avatar(bool isMerged)
    {
        var (model, twin, hoodie) = (Outfit(), Outfit(), Item("girl_top_hoodie", "top", Color.Blue));
        model.AddItem(hoodie);
        // The twin wears the same garment in the same blue, so colours shared between avatars
        // would show up on it.
        twin.AddItem(Item("girl_top_hoodie", "top", Color.Blue));
        var avatar = Spawn(model);
        avatar.MergesAtRest = isMerged;
        var other = Show(twin);
        other.Transform.Position = new Vector3(5f, 0f, 0f);
        Settled(avatar);
        // When merged, this waits until the displayed skin shares no attachment with the
        // character's skin; when not merged, until it shares at least one.
        Until(() => isMerged != avatar.GetSkeleton().Skin!.Attachments.Values.Intersect(avatar.GetCharacterSkin()!.Attachments.Values).Any());
        Assert.InRange(Seen(avatar, Color.Blue), 1000, 6000);

        hoodie.Colors = [Color.Red];
        model.AddItem(new SimpleVyxAvatarSkinColorItem { SkinColor = Color.Green });
        // One frame has to be enough, because only colours change and the hoodie is already
        // loaded.
        RunFrames(1);

        Assert.Equal((true, true, 0), (Seen(avatar, Color.Red) > 1000, Seen(avatar, Color.Green) > 500, Seen(avatar, Color.Blue)));
        Assert.Equal((0, 0), (Seen(other, Color.Red), Seen(other, Color.Green)));
    }

    [Fact]
    public void A_hat_presses_tall_hair_flat_and_a_crown_does_not()
    {
        int HairUnder(string headwear)
        {
            var model = Outfit();
            model.AddItem(Item("hair_afro", "hair", Color.Blue));
            model.AddItem(Item(headwear, "headwear", Color.Red));
            var avatar = Show(model);
            var seen = Seen(avatar, Color.Blue);
            // Removed at once, since the next avatar stands in the same place and would be counted
            // together with this one.
            avatar.SceneObject.DestroyNow();
            return seen;
        }

        // At least one pixel of hair must still show under the beanie, but no more than half of
        // what the crown leaves visible.
        Assert.InRange(HairUnder("headwear_beanie"), 1, HairUnder("headwear_crown") / 2);
    }

    [Fact]
    public void Undoing_a_garment_in_another_colour_brings_the_first_one_back()
    {
        var model = Outfit();
        model.AddItem(Item("girl_top_hoodie", "top", Color.Blue));
        // Same asset and type, so the red hoodie takes the place of the blue one and only the
        // colour tells them apart after Undo.
        model.AddItem(Item("girl_top_hoodie", "top", Color.Red));
        var avatar = Show(model);

        model.Undo();

        Assert.InRange(Seen(Settled(avatar), Color.Blue), 1000, 6000);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_avatar_whose_items_all_fail_has_a_face_hair_vest_and_shorts(bool baked)
    {
        var skin = new SimpleVyxAvatarSkinColorItem { SkinColor = Color.Green };
        var lost = new VyxAvatarModel { SkinColorItem = skin };
        foreach (var type in new[] { "top", "bottom", "hair", "jaw", "eyes" })
            lost.AddItem(Item("../no " + type, type));
        // The second avatar never had any items. The one whose items fail must end up looking the
        // same, with the same slots in the same order.
        var (avatar, bare) = (Show(lost, baked), Show(new VyxAvatarModel { SkinColorItem = skin }, baked));
        bare.Transform.Position = new Vector3(5f, 0f, 0f);
        // Both are stopped so that a difference in pose cannot change the pixel counts compared
        // below.
        avatar.Get<SkeletalAnimationController>()!.StopAllAnimations();
        bare.Get<SkeletalAnimationController>()!.StopAllAnimations();

        Assert.Equal(Seen(bare, Color.Green), Seen(avatar, Color.Green));
        Assert.Equal(bare.GetSkeleton().Slots.Select(slot => slot.Name), avatar.GetSkeleton().Slots.Select(slot => slot.Name));
        Assert.Contains(avatar.GetSkeleton().Slots, slot => slot.Name.StartsWith("hair.", StringComparison.Ordinal));
        // One entry for each of the five lost items; the bare avatar asks for none and so adds
        // nothing.
        Assert.Equal(5, Player.Log.Errors.Count(error => error == "SkeletalAvatarRenderer failed to load item"));
    }

    [Fact]
    public void A_garment_that_did_not_come_is_fetched_once_more_for_the_portrait()
    {
        var model = Outfit();
        model.AddItem(Item("girl_top_hoodie", "top", Color.Blue));
        // Only one request fails, so the hoodie is missing after Show, but the second attempt by
        // WearMissing can succeed.
        Player.Backend.Control.FailOnce("girl_top_hoodie", 404);
        var avatar = Show(model);
        Assert.Equal(0, Seen(avatar, Color.Blue));

        avatar.WearMissing();

        Assert.InRange(Seen(Settled(avatar), Color.Blue), 1000, 6000);
    }

    [Fact]
    public void The_face_keeps_its_shape_through_an_emote_and_a_change_of_clothes()
    {
        var model = Outfit();
        var avatar = Show(model);
        var eyes = (IVyxAvatarEyesItem)model.GetItemByType("eyes")!;

        (eyes.Size, eyes.Angle) = (3f, -1f);
        avatar.Get<AvatarController>()!.TriggerEmote("wave");
        model.AddItem(Item("girl_top_hoodie", "top"));
        Settled(avatar);
        // The frames let the emote move the skeleton, which must not overwrite the bones that
        // shape the face.
        RunFrames(30);

        // A size of 3 becomes a scale of 1.14, and an angle of -1 becomes a rotation of -5
        // degrees.
        Assert.Equal(1.14f, avatar.GetSkeleton().FindBone("ADJ_LeftEyePosition")!.ScaleX, 0.001f);
        Assert.Equal(-5f, avatar.GetSkeleton().FindBone("ADJ_LeftEyeAngle")!.Rotation);
    }

    /// <summary>
    /// Here 61 marks clothes cut for girls and 60 those for boys. Clothes with both tags fit the
    /// body as it is, so the second row keeps the plain skin.
    /// </summary>
    [Theory]
    [InlineData("Girl", "61", "Girl")]
    [InlineData("Girl", "60 61", "Girl")]
    [InlineData("Girl", "60", "Girl_BoyTopFootwear")]
    [InlineData("Boy", "61", "Boy_GirlTopFootwear")]
    public void The_body_takes_the_shape_that_its_clothes_are_meant_for(string gender, string tags, string skin)
    {
        var model = new VyxAvatarModel { Gender = gender };
        model.AddItems([new SimpleVyxAvatarItemModel { Types = ["socks"], TagIds = tags.Split(' ') }, new SimpleVyxAvatarItemModel { Types = ["top"], TagIds = tags.Split(' ') }]);

        Assert.Equal(skin, SkeletalAvatarRenderer.GetSkinName(model));
    }

    [Fact]
    public void Two_pets_of_a_kind_keep_their_own_colours()
    {
        var template = App.Resources.Load<Template>("templates/pets/pet_cat");
        var (first, second) = (template.Instantiate().Get<SkeletalPetRenderer>()!, template.Instantiate().Get<SkeletalPetRenderer>()!);
        second.Transform.Position = new Vector3(5f, 0f, 0f);
        // Read before the first cat is painted, so that a change leaking through shared data would
        // be noticed.
        var born = second.GetColorsFromSkeletonAnimation();

        first.SetColors([Color.Blue]);

        Assert.Equal(born, second.GetColorsFromSkeletonAnimation());
        Assert.Equal((true, 0), (Seen(first, Color.Blue) > 200, Seen(second, Color.Blue)));
    }

    [Fact]
    public void An_avatar_flashes_and_comes_back_to_its_colours_even_after_a_flash_that_came_too_early()
    {
        var avatar = Spawn(Outfit());
        var effect = App.Resources.Load<Template>("templates/appear/present").Instantiate(avatar.Transform).Get<AvatarAppearController>()!;
        // The avatar has not settled yet; this early call must not spoil the flash that follows.
        effect.LoadingDone(avatar);

        effect.LoadingDone(Settled(avatar));
        RunFrames(1);
        Assert.InRange(Seen(avatar, Color.White), 4000, 20000);
        // One frame into the flash, only the second of the two particle systems has particles.
        Assert.Equal([false, true], effect.GetAllInChildren<ParticleSystem>().Select(sparkles => sparkles.ParticleCount > 0));

        // The return of the normal shader marks the end of the flash. The effect is then removed
        // so that the last count covers the avatar alone.
        Until(() => avatar.Get<SkeletonRenderer>()!.Material.Shader == avatar.NormalShader);
        effect.SceneObject.DestroyNow();
        Assert.InRange(Seen(avatar, Color.White), 0, 500);
    }

    [Fact]
    public void A_mannequin_wears_its_outfit_and_stays_in_its_pose()
    {
        var mannequin = App.Resources.Load<Template>("templates/mannequin").Instantiate();
        // The figure may not exist directly after Instantiate, so it is awaited before Settled is
        // given it.
        Until(() => mannequin.GetInChildren<SkeletalAvatarRenderer>() is not null);
        var figure = Settled(mannequin.GetInChildren<SkeletalAvatarRenderer>()!);

        Assert.NotEqual("idle", Playing(figure));
        Assert.InRange(Seen(figure, Color.FromBytes(0x3E, 0x4C, 0x7A)), 1000, 10000);
    }
}
