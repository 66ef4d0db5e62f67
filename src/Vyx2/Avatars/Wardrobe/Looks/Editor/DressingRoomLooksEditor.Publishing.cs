/*
 * Publishes the look, from the request to the picture sliding over the phone. The phone's button
 * and SaveToLeave both lead to HandlePublishRequest, which lets the player buy or remove unowned
 * items and calls Publish only if none are left. Publish pauses the avatar, waits for everything
 * to load, takes the picture and runs the publishing sequence while ShowPicture plays alongside.
 * If that fails, the player is told and gets the phone back.
 */
using Engine.Drawing;
using Engine.Tweens;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Shops;
using Vyx2.UI;

namespace Vyx2.Avatars;

public sealed partial class DressingRoomLooksEditor
{
    private const float FlashAlpha = 0.7f;
    private const float FlashInSeconds = 0.05f;
    private const float FlashOutSeconds = 0.15f;
    /// <summary>
    /// The camera feed is switched off only after this time, when the picture has slid in front of
    /// it.
    /// </summary>
    private const double SecondsUntilPictureCovers = 0.2;

    private bool isPublishing;

    /// <summary>Slides the finished picture away.</summary>
    public void AnimateOutLooksPicture() => Phone.HidePicture();

    public void ShowPhone()
    {
        Phone.Show();
        LooksViewer.UpdateAvatarAnimation();
        LooksViewer.UpdateCarriableAnimation();
    }

    /// <summary>Publishing a look ends with a question where to go, so the player stays for it.</summary>
    protected override Task<bool> SaveToLeave()
    {
        PublishRequested();
        // False keeps the panel from closing now; publishing has only been started and goes on by
        // itself.
        return Task.FromResult(false);
    }

    private void PublishRequested() => HandlePublishRequest(visit.Token).Detach("A look was not published");

    /// <summary>Publishes the look. Further requests are ignored until this one has ended.</summary>
    private async Task HandlePublishRequest(CancellationToken token)
    {
        if (isPublishing)
            return;

        isPublishing = true;
        Deselect();
        try
        {
            // The sequence calls back for each item that the player removes, so the look is
            // already changed when the result is read.
            var handler = new LooksBuyOrRemoveHandler(LooksViewer.GetModel<UGCModel>()!, OnItemRemovedThroughTheBuyOrRemovePopup);
            if (!(await new BuyOrRemoveSequence().Run(handler, token)).StillContainsUnownedItems)
                await Publish(token);
        }
        finally
        {
            // Also reached after cancellation or an error; otherwise each later request would be
            // ignored.
            isPublishing = false;
        }
    }

    private void OnItemRemovedThroughTheBuyOrRemovePopup(VYXItemRelation item)
    {
        Remove(item);
        // Remove changes only the pose for a mood or an emote, so the avatar has to be updated
        // here.
        LooksViewer.UpdateAvatarAnimation();
        item.Deselect();
    }

    /// <summary>Takes the picture and publishes the look. The avatar stands still until the player returns to the editor or leaves.</summary>
    private async Task Publish(CancellationToken token)
    {
        var animations = avatar.Get<SkeletalAnimationController>()!;
        animations.Pause();
        // Starts as a finished task, so that the catch block can await it even if an error comes
        // before the picture is shown.
        var picture = Task.CompletedTask;
        try
        {
            await App.Loop.EndOfFrame(token);
            Phone.SetPublishButtonEnabled(false);
            // Without this wait the picture could lack clothes, background or effect that are
            // still loading.
            await WaitUntilLoaded(token);
            await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2022_dressup_1_LooksPublishButton);

            LooksViewer.ResetData();
            LooksViewer.IsWantedAsItIs = true;
            LooksViewer.SaveSnapshot();
            var preview = LooksViewer.GeneratePreview();
            picture = ShowPicture(preview, token);
            picture.Detach("The picture of a look was not shown");
            // The looks panel hands this picture on to ShareLook.
            PreviewGenerated?.Invoke(preview);

            using var sequence = new PublishLookSequence(this, LooksViewer);
            await sequence.Run(token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Cancellation passes by this block, so leaving the editor opens no popup. A failure
            // of the service is only logged, while any other exception is reported.
            if (e is ServiceException)
                Log.Warning($"A look was not saved: {e.Message}");
            else
                Report.Exception(e, "Exception in DressingRoomLooksEditor.Publish");
            NotSavedPopup.Open(e);

            // Wait for the animation of the picture, because its last step hides the phone's camera feed.
            await picture;
            AnimateOutLooksPicture();
            ShowPhone();
        }
        finally
        {
            // The avatar may be gone by now, if the scene was closed during publishing.
            animations.OrNull()?.Resume();
        }
    }

    private async Task WaitUntilLoaded(CancellationToken token)
    {
        ClickBlocker.Show();
        try
        {
            await App.Loop.Until(() => LooksViewer.IsAvatarReady() && !LooksViewer.IsLoadingBackground && !LooksViewer.IsLoadingEffect, token);
        }
        finally
        {
            ClickBlocker.Hide();
        }
    }

    private async Task ShowPicture(Texture picture, CancellationToken token)
    {
        Phone.SetPictureTexture(picture);
        Flash.TweenColor(Color.White with { A = FlashAlpha }, FlashInSeconds).SetEase(Ease.OutQuart);
        // The tweens are not awaited, so each wait lasts as long as its tween. The steps take 0.05
        // + 0.15 + 0.2 = 0.4 seconds in all.
        await App.Loop.Seconds(FlashInSeconds, token);
        Flash.TweenColor(Color.White with { A = 0f }, FlashOutSeconds).SetEase(Ease.InQuart);
        await App.Loop.Seconds(FlashOutSeconds, token);
        Phone.ShowPicture();
        await App.Loop.Seconds(SecondsUntilPictureCovers, token);
        Phone.SetCameraFeedVisibility(false);
    }
}
