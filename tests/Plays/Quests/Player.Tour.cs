using Engine.Input;
using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Rooms;

namespace Plays;

public sealed partial class Player
{
    private const int HostId = 480;

    private static readonly string[] PartsOfTour = ["Tour step", "Main shield", "Top shield", "Shields"];

    private static readonly string[] Editors = ["Movie studio", "Furnishing"];

    public Player ClicksTheHost() => ClicksProp(HostId);

    /// <summary>Sees no hint of the tour, and goes on seeing none.</summary>
    public Player IsLeftAlone() => Finds(() => !IsOpen(PartsOfTour), "that nothing of the tour is left").Waits(3).Finds(() => !IsOpen(PartsOfTour), "that it stays so");

    /// <summary>Is left alone wherever he has gone instead. The host waits for that to load first, and goes on with whoever comes back before.</summary>
    public Player IsLetGo() => Finds(() => TourGuide.Current is null or { IsResting: true }, "that the host lets him go").IsLeftAlone();

    /// <summary>From wherever he is, closing what is open, to be led on.</summary>
    public Player GoesBackToTheHost()
    {
        if (!Ask(() => CurrentMultiplayerChatRoom.Value is { CurrentRoomType: "basic_plaza" }))
            Does(static () => new RoomJoiner().JoinRoom("basic_plaza")).StandsIn();
        return Until(() =>
        {
            if (Ask(() => Notices.IsCalm))
                return null;

            Presses(Key.Escape).Waits(3);
            return "has something open that does not close";
        }).ClicksTheHost().Sees("There you are!").Clicks("Go on").DoesNotSee("There you are!");
    }

    /// <summary>Without saving.</summary>
    public Player LeavesTheEditor() => Clicks("Back").Until(() =>
    {
        if (!Ask(() => IsOpen(Editors)))
            return null;

        if (Texts.Contains("Leave"))
            Clicks("Leave");
        return "does not get out of the editor";
    });

    private static bool IsOpen(string[] names) => Notices.Screens.Any(screen => names.Contains(screen.Name));
}
