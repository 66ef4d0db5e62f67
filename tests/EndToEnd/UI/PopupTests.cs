/*
 * Opens the shared popups, tooltips, spinner and notification one after the other in a single test
 * and leaves them open, so that their pictures load together. The constructor readies the asset
 * manager before the other managers, and the views then take their templates through the
 * ViewManager.
 */
using EndToEnd.Net;
using Engine;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Social;
using Zephra.UI;

namespace EndToEnd.UI;

/// <summary>The popups that all features share come from the local backend with all their pictures.</summary>
public sealed class PopupTests : IDisposable
{
    private readonly SignedInPlayer player = new("Anna");
    private readonly ViewManager views = new();

    public PopupTests()
    {
        _ = new EventBus();
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        Finish(Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None));
        Managers.Initialize();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void Every_shared_popup_opens_with_all_its_pictures()
    {
        Finish(views.OpenSafetyPopupAsync("Front", persistent: false, default))!.ViewModel = new GenericPopupViewModel { Header = "A", Accept = "B", ShowBackButton = true };
        Finish(views.OpenGenericPopupAsync("Front", persistent: false, default))!.ViewModel = new GenericPopupViewModel { CornerDecoStyleName = "celebration_corner_deco" };
        Assert.NotNull(Finish(views.OpenSpinner("Front", default)));
        Assert.NotNull(Finish(views.OpenTemplateAsync<GenericTooltipView>("zep_tooltip", "Front", default)));
        Assert.NotNull(Finish(views.OpenTemplateAsync<FilteredWordsTooltipView>("zep_tooltip_filtered_words", "Front", default)));
        var notification = GenericNotificationPopup.Open("OK", null, 0f, closeOnClickOutside: true)!;

        // The notification is not awaited when it opens, so the loop runs until it and every
        // ZephraImage in the scenes report that they are loaded.
        Finish(App.Loop.Until(() => notification.IsLoaded() && App.Scenes.FindAll<ZephraImage>().TrueForAll(image => image.IsLoaded())));

        // Being loaded does not prove that an image has a sprite, so those that have one are
        // counted as well.
        Assert.True(App.Scenes.FindAll<ZephraImage>().Count(image => image.Sprite is not null) > 20);
        Assert.Empty(player.Log.Errors);
    }
}
