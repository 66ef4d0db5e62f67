using Plays;

namespace Monkey;

/// <summary>Who takes part: two registered friends and a guest. The friends may do everything, have something to spend, and one is a member, or they are new like the guest.</summary>
internal static class Cast
{
    /// <summary>On which nothing is locked.</summary>
    private const int LevelOfAll = 20;

    public static IEnumerable<Ape> Gather(Town town, Random chance, bool areNew)
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny", onPhone: true));
        var cleo = town.Newcomer("Cleo").SignsUp().StandsIn();

        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);
        if (!areNew)
            town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromDays(30));
        foreach (var player in areNew ? [] : (Player[])[anna, benny])
        {
            town.Backend.RaiseTo(player.ProfileId, LevelOfAll);
            town.Backend.Grant(player.ProfileId, "soft", 5000);
            town.Backend.Grant(player.ProfileId, "hard", 100);
        }

        return [.. ((Player[])[anna, benny, cleo]).Select(player => new Ape(town, player, isGuest: player == cleo, new Random(chance.Next())))];
    }
}
