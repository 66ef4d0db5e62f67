/*
 * Plays the isle by day and night, and its sign and telescope with and without a season. The gull
 * and the light are read from the scene, while the clock of the backend decides the hour. The map
 * on the sign opens only after the telescope's question has been answered and the quest is active,
 * so the clicks must keep that order.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Skeletons;
using LocalBackend;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Plays.Rooms;

public sealed class IsleNightPlays : IDisposable
{
    private const int Telescope = 70;
    private const int Sign = 190;
    private const int Gull = 200;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_gull_minds_who_comes_and_finds_the_night()
    {
        // Brings the clock to noon of the next day, whatever the hour: at 15:30 it adds 20.5
        // hours, at 9:00 it adds 27. The step is always more than twelve hours, so the clock never
        // goes back.
        town.Backend.AdvanceClock(TimeSpan.FromDays(1) + TimeSpan.FromHours(12) - town.Backend.Now.TimeOfDay);
        var anna = GoesToTheIsle(town.Anybody("Anna")).Finds(() => !IsNight());

        anna.WalksTo(0.5f, -2).Finds(() => GullHeight() == 0f);
        // Her approach drives the gull up; it must come down again once she is away.
        anna.WalksTo(3, 3.75f).Finds(() => GullHeight() > 3f).Picture("isle-gull");
        anna.WalksTo(0.5f, -2).Finds(() => GullHeight() == 0f);

        // From noon this leads to six in the evening, which Benny's newly started game has to show
        // as night.
        town.Backend.AdvanceClock(TimeSpan.FromHours(6));
        GoesToTheIsle(town.Registered("Benny")).Finds(() => IsNight()).Waits(1).Picture("isle-night");
    }

    [Fact]
    public void The_map_of_the_islands_is_for_those_who_have_seen_them()
    {
        // Each season has a map of its own.
        using var woollyTown = new Town(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } });
        woollyTown.Backend.AdvanceToSeason("night-knitter");
        var anna = GoesToTheIsle(woollyTown.Anybody("Anna"));

        anna.ClicksProp(Sign).Sees("Look through the telescope").Picture("isle-sign");
        anna.ClicksProp(Telescope).Sees("Do you see the three islands?").Shows("isle-telescope").Clicks("Yes, please!");
        // The quest must be active before the sign is clicked again, or it could still show its
        // first advice.
        anna.Sees("It hangs on the board").Clicks("Thank you!").Finds(() => QuestManager.GetQuest("2024_summer_02").IsActive).ClicksProp(Sign).Sees("Sock Island").SeesNothingCutOff().Picture("isle-map");
        anna.Clicks("Hat Island").StandsIn().Finds(() => AreDecorated()).Finds(() => HasPet()).ZoomsOut().Picture("plaza-decorations");
    }

    [Fact]
    public void Without_a_season_there_are_no_islands()
    {
        var anna = GoesToTheIsle(town.Anybody("Anna"));
        // Answers with the Enter key instead of a click. The quest becomes active here too, yet
        // the sign shows only fog.
        anna.ClicksProp(Telescope).Sees("Yes, please!").Waits(1).Presses(Key.Enter).Sees("It hangs on the board").Clicks("Thank you!").Finds(() => QuestManager.GetQuest("2024_summer_02").IsActive).ClicksProp(Sign).Sees("Fog on the sea!");
    }

    private static Player GoesToTheIsle(Player player) =>
        player.Does(() => ChatRoomManager.Instance.RequestRoom("star_gulf_isle", default)).StandsIn("star_gulf_isle").ZoomsOut();

    /// <summary>
    /// The count is asked first because All is true for an empty list. A texture of at most eight
    /// pixels' width does not count as a decoration.
    /// </summary>
    private static bool AreDecorated() =>
        App.Scenes.FindAll<AutomateUpdateContent>() is { Count: > 0 } all && all.All(place => place.GetInChildren<MeshRenderer>()?.Material.GetTexture(Shaders.MainTexture) is { Width: > 8 });

    private static bool HasPet() => App.Scenes.Find<PetCampaignMannequin>()?.GetInChildren<SkeletonAnimator>() is not null;

    /// <summary>
    /// Each part of the room must agree. A room without such parts would count as night, so the
    /// first play's check for day also proves that there are some.
    /// </summary>
    private static bool IsNight() => RoomViewer.Instance!.RoomScene!.Roots.SelectMany(root => root.GetAllInChildren<DayNightTransitionBase>()).All(part => part.IsNight());

    /// <summary>
    /// Gives -1 while the gull is not in the room, which passes neither as sitting at 0 nor as
    /// flying above 3.
    /// </summary>
    private static float GullHeight() =>
        RoomViewer.Instance!.TryGetPropFromId(Gull, out var gull) ? gull.GetInChildren<BirdBehaviour>()!.SkeletonAnimation.Transform.LocalPosition.Y : -1f;
}
