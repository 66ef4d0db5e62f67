using Engine;
using Engine.Drawing;
using Gallery.Offline;
using Zephra.Core;
using Zephra.UI;
using Zephra.Views;

namespace Gallery;

/// <summary>The popups and tooltips that many features share, with something to say.</summary>
internal sealed class GalleryPopups : IGalleryKind
{
    private static readonly Dictionary<string, Func<Task>> Popups = new()
    {
        ["flex-popup"] = () => ShowFlex(Question()),
        ["flex-popup-small"] = () => ShowFlex(new GenericPopupViewModel { Header = "Sold!", Body1 = "The skates are in your wardrobe.", Accept = "OK", CornerDecoStyleName = "celebration_corner_deco" }),
        ["safety-popup"] = ShowSafety,
        ["spinner"] = () => new ViewManager().OpenSpinner("Front", default),
    };

    public string Title => "popups";

    public IEnumerable<string> Names => Popups.Keys;

    public Task Show(string name)
    {
        OfflineFramework.Start();
        Managers.UIManager.Camera.Clear = CameraClear.Color;
        App.Resources.Load<Template>("templates/town").Instantiate(Managers.UIManager.GetLayer("Back"));
        return Popups[name]();
    }

    private static GenericPopupViewModel Question() => new()
    {
        Header = "Sicherheitseinstellungen",
        Body1 = "Möchtest du deine Benachrichtigungseinstellungen wirklich zurücksetzen?",
        Body2 = "Deine Freunde sehen dann wieder, wann du online bist.",
        Accept = "Zurücksetzen",
        Decline = "Nein, lieber nicht jetzt",
        Link = "Datenschutzbestimmungen lesen",
        ShowBackButton = true,
    };

    private static async Task ShowFlex(GenericPopupViewModel model) =>
        (await new ViewManager().OpenGenericPopupAsync("Front", persistent: false, default))!.ViewModel = model;

    private static async Task ShowSafety() =>
        (await new ViewManager().OpenSafetyPopupAsync("Front", persistent: false, default))!.ViewModel = new GenericPopupViewModel
        {
            Header = "New words",
            Body1 = "Some words are new to us, so the others cannot read them yet.",
            Body2 = "Reach level 5 or become VIP to use every word.",
            Accept = "OK",
        };
}
