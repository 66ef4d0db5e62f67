/*
 * Shapes a newcomer's eyes with the sliders, once in a wide window and once on a phone, and
 * follows the values through a restart to what another player loads. On the way it checks that the
 * face view comes back after a switch between the girl and the boy. Checks on the live avatar use
 * SizeOfView and Eyes, while the final ones load the model by profile id.
 */
using Vyx2.Account;
using Vyx2.Avatars;

namespace Plays.Avatars;

public sealed class FacePlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Theory]
    [InlineData(false, "wide")]
    [InlineData(true, "phone")]
    public async Task A_newcomer_shapes_her_eyes_and_has_them_at_the_next_start_and_for_others(bool onPhone, string shape)
    {
        var ann = town.Newcomer("Annika", onPhone).Clicks("Girl").Clicks("Eyes").Clicks("eyes_sleepy");
        ann.Finds(() => SizeOfView() == AvatarCustomizerCameraConfig.Instance.FaceOrthograpicSize);

        ann.Clicks("Adjust").Sees("Shape the eyes").PointsAt("Size slider").DragsBy(200, 0).PointsAt("Angle slider").DragsBy(-200, 0);
        ann.Shows($"face-{shape}").Clicks("Use").DoesNotSee("Shape the eyes");

        // The boy beside her can have the same eyes in another shape.
        ann.Clicks("Back").Clicks("Boy").Clicks("Eyes").Clicks("eyes_sleepy").Finds(() => Eyes() is { Asset: "eyes_sleepy" }).Does(() =>
        {
            // This gives the boy's eyes a size of their own. Were the shape shared between the
            // two, the girl's 2 would be lost and the last checks would fail.
            Eyes()!.Size = -1f;
            return Task.CompletedTask;
        });
        ann.Clicks("Back").Clicks("Girl").Clicks("Eyes").Finds(() => SizeOfView() == AvatarCustomizerCameraConfig.Instance.FaceOrthograpicSize);
        // A larger orthographic size shows more, so the wheel has moved the view away from the
        // face.
        ann.PointsAt(onPhone ? 270 : 300, 250).TurnsTheWheel(-3).Finds(() => SizeOfView() > AvatarCustomizerCameraConfig.Instance.FaceOrthograpicSize);

        ann.Clicks("Next").Types("Annika", into: "name").Clicks("That's me!").Finds(() => MyProfile.Instance.HasAttributes);
        ann.Restarts().Finds(() => MyProfile.Instance.HasAttributes);
        // The drags leave size at 2 and angle at -2, and spacing stays at 0 as nobody touched it.
        Assert.Equal((2f, 0f, -2f), await ann.Ask(async () =>
        {
            var avatar = await AvatarModelHelper.LoadModelFromProfileId(Current.Profile!.Id!, default, completeInventoryData: true);
            var eyes = (VyxAvatarEyesItemRelation)avatar!.GetItemByType("eyes")!;
            return (eyes.Size, eyes.Spacing, eyes.Angle);
        }));

        static float SizeOfView() => SkeletalAvatarPreview.Instance!.PreviewCamera!.OrthographicSize;

        static IVyxAvatarEyesItem? Eyes() => VyxAvatarModel.Active!.GetItemByType("eyes") as IVyxAvatarEyesItem;

        var annsId = ann.ProfileId;
        Assert.Equal(("eyes_sleepy", 2f), await town.Newcomer("Benjamin").SignsUp("Boy").Ask(async () =>
        {
            var eyes = (IVyxAvatarEyesItem)(await AvatarModelHelper.LoadModelFromProfileId(annsId, default))!.GetItemByType("eyes")!;
            return (eyes.Asset, eyes.Size);
        }));
    }
}
