/*
 * Fills the map's layout with the player's home, the rooms and the entry to the mini-games.
 * SetupComponents wires the home at once and starts SetUpRooms, which loads the room list if
 * needed and binds the places in the layout to rooms by index. SetUpHome and AddRoom both may set
 * selectedChatroomButton, and FrameSelection reads it after the last room is bound. Choosing a
 * room or the home closes the map, while the visit itself runs through ChatRoomManager or
 * MyHomeLevelGatingController.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Vyx2.Quests;
using Vyx2.UI;
using Zephra.Analytics;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The world map, on which the player chooses where to go.</summary>
public sealed class WorldMapPopup : UILoadable
{
    private const float Padding = -5f;

    /// <summary>The most width that the sign with the name of the player's home takes, so that a long name is readable.</summary>
    private const float WidestHomeSign = 320f;

    /// <summary>
    /// These ids are looked up in the layout, so a changed id must be changed there as well.
    /// </summary>
    private const string MiniGamesButton = "5ac26f5f-7a53-4a1f-b365-fd77bbf635c2";
    private const string MyHomeButton = "e02037ff-444f-4e81-9230-f0b036e001e3";
    private const string HomeTitle = "5a6448f5-4784-4f11-9ed1-2dfa6a41320d";
    private const string Locked = "2a6f8dc7-da41-4559-8aee-4aba2dd5ea4b";
    private const string LockedHomeButton = "7ffe8675-ee0d-44c8-8e29-dc9c7711597c";
    private const string Selection = "34c22f73-b5aa-409b-bba6-1320bf4b4016";
    private const string Games = "db99b2b9-9cfe-4f72-bbd9-9fe058e60cff";

    private readonly List<WorldMapChatroomButton> chatroomButtons = [];
    private ButtonUI? selectedChatroomButton;
    private Texture? homePicture;
    /// <summary>
    /// Set by the first click on a room and not reset, so one popup starts at most one room visit.
    /// The home button does not look at it.
    /// </summary>
    private bool hasChosen;

    public static void Open() => Managers.UIManager.OpenOnce<WorldMapPopup>(nameof(UIConfig.FixedLayers.Back));

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = DataModels.Get<RemoteConfigData>().WorldMapLoadable;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentByName<ButtonUI>("CloseButton")?.Clicked += Close;
        this.OnClick(MiniGamesButton, () => OpenMiniGames(Lifetime).Detach("The mini-games could not be opened"));
        // The home comes first because SetUpRooms can reach FrameSelection before its first await,
        // when the config and the places are already loaded. The home must be a candidate for the
        // frame by then.
        SetUpHome();
        SetUpRooms(Lifetime).Detach("The world map could not be set up");
    }

    protected override void OnDisposed()
    {
        // The buttons made their sprites themselves, and the popup holds the home's snapshot, so
        // both are destroyed here with the map.
        chatroomButtons.ForEach(button => button.Destroy());
        chatroomButtons.Clear();
        homePicture?.Destroy();
        base.OnDisposed();
    }

    private void SetUpHome()
    {
        // Open to a player who has a home or may choose a first one. Missing attributes count as
        // having no home, which leaves the level check to decide.
        var isOpen = MyProfile.Instance.Attributes is { HasMyHome: true } || MyHomeLevelGatingController.MyProfileCanSelectFirstHome();
        var home = this.OnClick(MyHomeButton, () => OnMyHomeSelected().Detach("The player's home could not be entered from the map"));
        home?.IsInteractable = isOpen;
        GetComponentById<ContainerUI>(Locked)?.Visible = !isOpen;
        Part<TextUI>("map-home-level").SetText($"{MyHomeLevelGatingController.FirstHomeLevel}");
        this.OnClick(LockedHomeButton, MyHomeLevelRequirementInfoPopup.Show);
        if (MyProfile.Instance.Attributes is { HasMyHome: true, DefaultMyHome: { } homeId })
            ShowHome(homeId, Lifetime).Detach("The map does not show the player's home");
        if (LastChatRoomRequest.Value is { LoadMode: LoadMode.UGC, UgcInfo: { } place } && place.Owner == Current.Profile?.Id)
            selectedChatroomButton = home;
    }

    /// <summary>Shows a picture of the player's own home. If it cannot be loaded, the general picture of a home stays.</summary>
    private async Task ShowHome(string homeId, CancellationToken token)
    {
        if (await Retry.UntilAnswered(new GetUGCInfoRequest(homeId), token) is not { } home)
            return;

        homePicture = await UgcManager.TryGetUgcSnapshot(home, token);
        // The title is set even if there is no snapshot. It is escaped because a player's title
        // could contain characters that rich text would read as markup.
        if (home.Title is { Length: > 0 } title)
            NameHome(RichText.Escape(title));
        if (homePicture is null)
            return;

        Part<ImageRawUI>("map-home-picture").SetTexture(homePicture);
        Part("map-home").Visible = true;
    }

    /// <summary>
    /// Expects a title that is already escaped.
    /// </summary>
    private void NameHome(string title)
    {
        var sign = Part<TextUI>(HomeTitle);
        ((RectTransform)sign.GetRectTransform().Parent!).SetSize(0, WidestHomeSign);
        UIUtility.FitTextBubbleToTextfield(sign, title);
    }

    private async Task SetUpRooms(CancellationToken token)
    {
        // The config outlives the popup, so a second opening reuses it unless the remote config
        // names another one by then.
        if (WorldMapLoader.Config is null || WorldMapLoader.CurrentWorldMapConfigName != DataModels.Get<RemoteConfigData>().WorldMapConfig)
            await WorldMapLoader.LoadConfig(token);

        var rooms = WorldMapLoader.Config!.Buttons;
        // Children without a UILoadable are dropped before counting, so the index is the position
        // among the loadable children only.
        var places = GetComponentByName<ContainerUI>("ButtonContainer")!.Transform.Children.Select(child => child.Get<UILoadable>()).OfType<UILoadable>().ToList();
        foreach (var (index, place) in places.Index())
        {
            // AddRoom looks up components inside the place, which has to be loaded for that.
            if (!place.IsLoaded())
                await App.Loop.Until(place.IsLoaded, token);
            // With five places and three rooms, the places at index 3 and 4 are reported and stay
            // unbound. With three places and five rooms, the last two rooms get no button, and
            // nothing is reported.
            if (index < rooms.Length)
                AddRoom(place, rooms[index]);
            else
                Report.Error("Number of buttons in world map loadable exceeds the number in the config");
        }

        FrameSelection();
        await App.Loop.EndOfFrame(token);
        chatroomButtons.ForEach(button => button.FitLabel());
        await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2022_play_1_ClickMap);
        await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2022_myhome_12_HomeOpenWorldMap);
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_myhome_13_HomeSelectPlaza);
    }

    private void AddRoom(UILoadable place, WorldMapButtonConfig room)
    {
        var button = new WorldMapChatroomButton(place, room, _ => OnChatroomSelected(room).Detach("A room could not be entered from the map"));
        chatroomButtons.Add(button);
        // Replaces the home if that was selected before; if two rooms share the id, the later one
        // wins. Without a last request nothing matches.
        if (room.RoomId == LastChatRoomRequest.Value?.ResourceName)
            selectedChatroomButton = button.Button;
    }

    private void FrameSelection()
    {
        if (GetComponentById<ImageUI>(Selection) is not { RectTransform: var frame } selection)
            return;

        selection.Visible = selectedChatroomButton is not null;
        if (selectedChatroomButton is null)
            return;

        frame.SetParent(selectedChatroomButton.Transform, keepWorldPlacement: false);
        frame.AnchorMin = Vector2.Zero;
        frame.AnchorMax = Vector2.One;
        // The anchors stretch the frame over the whole button, and the negative padding pushes
        // each edge 5 units outwards: a button of 100 by 40 gets a frame of 110 by 50.
        frame.OffsetMin = new Vector2(Padding);
        frame.OffsetMax = new Vector2(-Padding);
    }

    private async Task OnChatroomSelected(WorldMapButtonConfig room)
    {
        if (hasChosen)
            return;

        hasChosen = true;
        // Not awaited and not tied to the popup's lifetime, so that the quest step can finish
        // while the map closes.
        if (room.ChatroomType == ChatroomTypes.Plaza)
            _ = IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_myhome_13_HomeSelectPlaza);
        try
        {
            // An accepted visit, or one refused for another reason, ends here. The finally block
            // closes the map in these cases too, and also if the visit throws.
            if ((await ChatRoomManager.Instance.Visit(room.RoomId)).Refusal is not { ProfileNotAllowed: true })
                return;

            QuillfenPathEventHandler.Send(QuillfenPathConstants.PATH_VIP, "map");
            QuillfenPathEventHandler.Send(QuillfenPathConstants.PATH_VIP, "vip_club_popup");
        }
        finally
        {
            Close();
        }
    }

    private async Task OnMyHomeSelected()
    {
        // The visit starts before the map closes but is awaited last, so the map does not stay
        // open for it and a failure still reaches the Detach in SetUpHome.
        var visit = MyHomeLevelGatingController.ClickedMyHomeButton(Current.Profile?.Id);
        Close();
        _ = IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_myhome_2b_WorldMapSelectHome);
        await visit;
    }

    private async Task OpenMiniGames(CancellationToken token)
    {
        await Managers.ViewManager.OpenTemplateAsync<MiniGamesView>("mini_games_menu", GetComponentById<ContainerUI>(Games)?.Transform, token);
        await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2022_play_2_ClickMiniGames);
    }
}
