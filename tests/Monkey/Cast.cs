using Plays;

namespace Monkey;

/// <summary>Who takes part: two registered friends who may do everything and have something to spend, one of them a member, and a guest.</summary>
internal static class Cast
{
    /// <summary>On which nothing is locked.</summary>
    private const int LevelOfAll = 20;

    public static IEnumerable<Ape> Gather(Town town, Random chance)
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny", onPhone: true));
        var cleo = town.Newcomer("Cleo").SignsUp().StandsIn();

        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);
        town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromDays(30));
        foreach (var player in (Player[])[anna, benny])
        {
            town.Backend.RaiseTo(player.ProfileId, LevelOfAll);
            town.Backend.Grant(player.ProfileId, "soft", 5000);
            town.Backend.Grant(player.ProfileId, "hard", 100);
        }

        return [.. ((Player[])[anna, benny, cleo]).Select(player => new Ape(town, player, isGuest: player == cleo, new Random(chance.Next())))];
    }
}
