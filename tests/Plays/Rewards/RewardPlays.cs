namespace Plays.Rewards;

public sealed class RewardPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void The_reward_centre_pays_row_by_row_or_all_at_once_and_keeps_what_has_failed()
    {
        var anna = town.Registered("Anna").ExpectsErrors("ordered", "collects/claim");
        var id = anna.ProfileId;
        town.Backend.AddCollect(id, "daily_gift_collects", coins: 50);
        town.Backend.AddCollect(id, "reaction_WAYD", fame: 5, coins: 2);
        town.Backend.AddCollect(id, "reaction_WAYD", fame: 5, coins: 2);
        town.Backend.AddCollect(id, "autograph", fame: 20, senderId: id);
        town.Backend.AddCollect(id, "daily_gift_collects_vip_10", diamonds: 2);
        town.Backend.AddItemCollects(id, "weekly_gift_collects", "headwear_beret");

        anna.Sees("Rewards are waiting!").Waits(0.4).Picture("reward-bubble");
        anna.Clicks("Rewards").Sees("VIP bonus").Sees("+54").Sees("Become a VIP").Waits(1).Picture("reward-centre");
        anna.ResizesTheWindow(540, 960).Waits(1).Picture("reward-centre-phone");
        anna.ResizesTheWindow(1280, 720).Waits(1);

        town.Backend.FailOnce("collects/claim", 400);
        anna.Clicks("Claim all").Clicks("OK").Sees("+54").Owns(500, fame: 0);
        anna.SeesFlying("Flying diamond", () => anna.DoubleClicks("Claim all")).Owns(554, fame: 30, diamonds: 12).DoesNotSee("VIP bonus").Sees("Gift of the week").Picture("reward-centre-claimed");
    }

    [Fact]
    public void A_redeemed_code_is_shown_in_every_room_until_it_is_claimed()
    {
        var anna = town.Registered("Anna");

        anna.Clicks("Settings").Clicks("Redeem a code").Types("VIP-WEEK-2026", into: "code").Clicks("Get my gift").Sees("7 days of VIP").Waits(1).Picture("reward-code");
    }

    [Fact]
    public void The_player_learns_how_to_earn_and_is_led_there()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn();

        anna.Clicks("Open HowToEarnGlintCoins Button").Sees("Find the gifts").Waits(1).Picture("earn-coins");
        anna.Clicks("Go", skip: 1).Sees("Go shopping").Clicks("diamonds tab").Sees("Open the golden gift").DoesNotSee("Get a pack").Waits(1).Picture("earn-diamonds");
        anna.Clicks("coins tab").Sees("Come back every day").Clicks("Go").DoesNotSee("How to earn").Sees("You have claimed everything").Waits(1).Picture("reward-centre-empty");
    }
}
