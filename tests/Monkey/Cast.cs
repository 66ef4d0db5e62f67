using Plays;

namespace Monkey;

/// <summary>Who takes part. Each seed casts three others, and ten seeds in a row cast all.</summary>
internal static class Cast
{
    /// <summary>On which nothing is locked.</summary>
    private const int LevelOfAll = 20;

    private static readonly string[] Names = ["Anna", "Benny", "Cleo"];

    /// <summary>What each may do, whether he has a high level and something to spend, and whether he is a VIP.</summary>
    private static readonly (Kind Kind, bool IsRich, bool IsVip)[] Roles =
    [
        (Kind.RefusedChild, true, false),
        (Kind.Adult, true, false),
        (Kind.Child, false, false),
        (Kind.Adult, true, true),
        (Kind.Guest, false, false),
        (Kind.WaitingChild, true, false),
        (Kind.AllowedChild, false, false),
        (Kind.Muted, true, false),
        (Kind.Guest, true, false),
        (Kind.Adult, false, false),
    ];

    public static IReadOnlyList<Ape> Gather(Town town, Random chance, int seed)
    {
        var apes = new List<Ape>();
        foreach (var (number, name) in Names.Index())
        {
            var (kind, isRich, isVip) = Roles[(seed * Names.Length + number) % Roles.Length];
            var player = town.Cast(kind, name, onPhone: number == 1);
            if (isVip)
                town.Backend.GrantVip(player.ProfileId, TimeSpan.FromDays(30));
            if (isRich)
                MakeRich(town, player.ProfileId);
            apes.Add(new Ape(town, player, new Random(chance.Next())));
        }

        var friends = apes.Where(ape => ape.Kind is Kind.Adult or Kind.AllowedChild or Kind.Muted).ToList();
        for (var i = 1; i < friends.Count; i++)
            town.Backend.Befriend(friends[i - 1].ProfileId, friends[i].ProfileId);
        return apes;
    }

    private static void MakeRich(Town town, string profileId)
    {
        town.Backend.RaiseTo(profileId, LevelOfAll);
        town.Backend.Grant(profileId, "soft", 5000);
        town.Backend.Grant(profileId, "hard", 100);
    }
}
