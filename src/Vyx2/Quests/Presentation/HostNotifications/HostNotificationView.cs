/*
 * Takes the host's banner from its view model to its closing. OnViewModelSet parks the container
 * off screen and binds texts, picture and button to the model. The end of the picture's load
 * drives the rest: OnHostLoaded starts ShowHostNotification, which slides the banner in, waits for
 * the reading time, swaps in a remark if there is one, slides out and closes the view.
 */
using Engine.Drawing;
using Engine.UI;
using Vyx2.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The banner with a message of the host. It appears when his picture has loaded, and disappears by itself.</summary>
public sealed class HostNotificationView : ViewModelView<HostNotificationViewModel>, IBesideScreens
{
    public const string ResourceID = "ui_host_notification_popup";

    private IAssetLoader<Sprite>? hostLoader;

    public Image HostImage { get; set; } = null!;

    public TemplateLocalize Message { get; set; } = null!;

    public Button Button { get; set; } = null!;

    public RectTransform Container { get; set; } = null!;

    public OverlaySettings OverlaySettings { get; set; } = null!;

    public StrikeThroughAnimation StrikeThroughAnimation { get; set; } = null!;

    private HostNotificationTweener Tweener => field ??= new HostNotificationTweener(Container);

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Tweener.PlaceOutside();
        Bind(nameof(model.Locale)).To(UpdateText);
        Bind(nameof(model.FormatItems)).To(UpdateText);
        Bind(nameof(model.HostImage)).To(LoadHost);
        // One flag sets both properties: without it there is no overlay, and with it the overlay
        // closes on a click.
        Bind(nameof(model.CloseOnClickOutside)).To(() => OverlaySettings.Enabled = OverlaySettings.CloseOnClick = model.CloseOnClickOutside);
        Bind(Button).To(model.DispatchClickCommand);

        // If a click on the banner does nothing, it must not block clicks on what lies behind it.
        Bind(nameof(model.DispatchType)).To(() => Button.SceneObject.SetActive(model.DispatchClickCommand.CanExecute()));
    }

    protected override void Release()
    {
        hostLoader?.Dispose();
        base.Release();
    }

    private void UpdateText() => Message.SetKeyAndFormat(ViewModel!.Locale, ViewModel.FormatItems);

    private void LoadHost()
    {
        // Releases the previous picture's loader before its only reference is replaced.
        hostLoader?.Dispose();
        hostLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(ViewModel!.HostImage ?? "");
        hostLoader.Completed += OnHostLoaded;
    }

    private void OnHostLoaded(IAssetLoader<Sprite> loaded)
    {
        // The load may end when the view is gone or has no model any more.
        if (!this.IsAlive() || ViewModel is not { } model)
            return;

        if (loaded.Result is null)
            Report.Error("Loading HostNotification asset failed! + " + loaded.ErrorMessage);
        HostImage.Sprite = loaded.Result;
        // Without a picture only the image is hidden; the message still runs its full course.
        HostImage.SceneObject.SetActive(loaded.Result is not null);
        ShowHostNotification(model).Detach("The host's banner is stuck");
    }

    private async Task ShowHostNotification(HostNotificationViewModel model)
    {
        Container.SceneObject.SetActive(true);
        // With a TimeToExist of 2 and a remark, the message is given 1 second and the remark 2,
        // before ReadingTime takes the length of each text into account.
        var seconds = ReadingTime.Of(model.Locale, model.FormatItems, model.Remark is null ? model.TimeToExist : model.TimeToExist / 2f);
        if (model.StrikeThrough)
            StrikeThroughAnimation.StartStrikethrough(seconds);
        await Tweener.TweenIn(Lifetime);
        if (model.Remark is { } remark)
        {
            await App.Loop.Seconds(seconds, Lifetime);
            // The binding to Locale calls UpdateText, so the remark replaces the message while the
            // banner stays in place.
            model.Locale = remark;
            seconds = ReadingTime.Of(remark, model.FormatItems, model.TimeToExist);
        }

        // Waits for the remark's time if there was one, otherwise for the message's.
        await App.Loop.Seconds(seconds, Lifetime);
        await Tweener.TweenOut(Lifetime);
        Close();
    }
}
