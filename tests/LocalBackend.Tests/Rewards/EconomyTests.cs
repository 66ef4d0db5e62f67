/*
 * Plays the backend as one registered player, Anna, and checks that what she earns, what she pays
 * and how fast she rises stay within set bounds. InitializeAsync puts the clock at noon on 1 April
 * 2080 before she is created, so the thirty simulated days end on 30 April, within one calendar
 * month. The month test runs PlayForHalfAnHour, buys a garment, notes level and balance, and then
 * moves the clock by a day. The refund test fills her wallet to a known sum and buys until it is
 * nearly used up. The check of the top-ups reads the seed file and makes no request.
 */
using LocalBackend.Tests.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rewards;

/// <summary>Plays by the amounts and prices of the seed, so that whoever changes one sees what it does to a player.</summary>
public sealed class EconomyTests() : BackendFixture(new BackendSettings { StartingWallet = null })
{
    private const string Clothes = "6";
    private const int PriceOfTheDragon = 1500;

    private static readonly string[] FixedGoals = ["daily_open_gift_normal", "daily_pet_pets", "daily_quiz_play", "random_daily_give_auto"];

    /// <summary>What a new player has done of the tour at the end of each of his first days.</summary>
    private static readonly string[][] Tour =
        [["explore", "dressup"], ["play", "be_social"], ["myhome"], ["create"]];

    // Read from the same seed as the backend's goals, because FinishRandomGoals needs target and
    // counts, which it looks up here by id. If the entry is missing, the initializer throws and
    // each test of the class fails before it starts.
    private readonly JToken randomGoals = new ContentFiles(new LocalBackendOptions().ContentFolder).Json("seed/quests.json", new JObject())["RandomDailyQuest"]![0]!["parts"]!;
    // Filled once by the month test and emptied by one a day, so the shop must offer at least
    // thirty matching garments or Dequeue throws.
    private readonly Queue<string> garments = [];
    private PlayerClient anna = null!;

    private long Coins => Control.BalanceOf(anna.ProfileId, "soft");

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        // AdvanceClock takes a span, not a date, so the distance from the present time is
        // computed.
        Control.AdvanceClock(new DateTimeOffset(2080, 4, 1, 12, 0, 0, TimeSpan.Zero) - Control.Now);
        anna = await Guest("Anna");
        await Visitor.Register(Backend, anna, "Anna");
    }

    [Theory]
    [InlineData("soft")]
    [InlineData("hard")]
    public void Who_buys_more_at_once_gets_more_for_his_money(string currency)
    {
        var topUps = new ContentFiles(new LocalBackendOptions().ContentFolder).Json("seed/offers.json", new JArray()).Where(offer => (string?)offer["type"] == "TopUp").ToList();

        foreach (var isSale in (bool[])[false, true])
        {
            // Units of the currency per unit of price, with the extra of a sale added if there is
            // one: 100 coins and 20 extra for a price of 2 make 60. An offer without a sale entry
            // counts with 0 extra.
            var worth = topUps.ConvertAll(offer => ((decimal)offer[currency]! + (isSale ? (decimal?)offer["sale"]?[currency] ?? 0 : 0)) / (decimal)offer["price"]!);
            // The offers must already stand in the seed from the worst rate to the best. Equal
            // neighbours pass.
            Assert.Equal(worth.Order(), worth);
        }
    }

    [Fact]
    public async Task Half_an_hour_a_day_pays_for_a_garment_each_day_and_for_the_dragon_after_two_weeks()
    {
        // The garments nearest to 100 come first, so one at 110 is bought before one at 85. This
        // keeps the daily expense close to an ordinary price.
        foreach (var (id, _) in (await Listings()).Where(listing => listing.Price is >= 65 and <= 130).OrderBy(listing => Math.Abs(listing.Price - 100)))
            garments.Enqueue(id);

        var (levels, dragon) = (new List<int>(), 0);
        for (var day = 1; day <= 30; day++)
        {
            await PlayForHalfAnHour(day);
            Assert.Equal(200, (await Buy(garments.Dequeue())).Status);
            levels.Add((int)(await anna.Get("experience", $"/v1{anna.Game}/experience")).Json["experience"]!["level"]!);
            // Looked at after the day's garment is paid, so the dragon has to be affordable on top
            // of it. She does not buy it; the first such day is kept.
            if (dragon == 0 && Coins >= PriceOfTheDragon)
                dragon = day;

            Control.AdvanceClock(TimeSpan.FromDays(1));
            await anna.RefreshGrant();
        }

        // FindIndex counts from 0, hence the 1 that is added: levels of 3, 4, 5 give days 2 and 3.
        // A level that is never reached gives 0 and fails.
        Assert.Equal((2, 3), (1 + levels.FindIndex(level => level >= 4), 1 + levels.FindIndex(level => level >= 5)));
        Assert.InRange(dragon, 12, 16);
    }

    [Fact]
    public async Task Of_what_is_spent_at_once_at_most_a_tenth_comes_back()
    {
        // Grants the difference, so that she has exactly 5000 whatever she got when she
        // registered.
        Control.Grant(anna.ProfileId, "soft", 5000 - Coins);
        var (spent, listings) = (0, await Listings());
        foreach (var (id, price) in listings.Where(listing => listing.Price > 0))
        {
            // The purchase is tried only if the price still fits into the 5000. A refused one is
            // left out of the sum.
            if (spent + price > 5000 || (await Buy(id)).Status != 200)
                continue;

            spent += price;
            // What she has beyond 5000 less her expenses has come back to her. After 1200 spent,
            // 3800 should be left; with 3900 in the wallet 100 came back, and up to 120 is
            // allowed.
            Assert.InRange(Coins - (5000 - spent), 0, spent / 10);
        }

        // Without a lower bound the test would also pass if nearly all purchases were refused.
        Assert.InRange(spent, 3000, 5000);
    }

    private async Task PlayForHalfAnHour(int day)
    {
        await ClaimWhatWaits();
        for (var gift = 0; gift < 5; gift++)
            await Put("timelimitedrewards", "rewards/daily_pickup", "Claimed");
        await Put("timelimitedrewards", "rewards/beach_shell", "Claimed");
        for (var stroke = 0; stroke < 3; stroke++)
            await anna.Post("pets", "/v1/pets/wild/interactions", new JObject());
        Control.PlayGame(anna.ProfileId);
        Control.PlayGame(anna.ProfileId);
        Control.Count(anna.ProfileId, "greeting");
        foreach (var goal in FixedGoals)
            await Finish(goal);
        await FinishRandomGoals();

        // Day 1 brings explore and dressup, day 4 create. From day 5 on there is no entry, and the
        // loop does nothing.
        foreach (var chapter in Tour.ElementAtOrDefault(day - 1) ?? [])
        {
            var quest = chapter == "be_social" ? "intro_quest_2024_be_social" : "intro_quest_2022_" + chapter;
            await Put("quests", $"quests/{quest}/state", "Active");
            await Finish(quest);
        }
    }

    // Called at the start of a day, so that rewards left from the day before are in the wallet
    // before the garment is bought.
    private async Task ClaimWhatWaits()
    {
        var types = (await anna.Get("profilecollects", $"/v3{anna.Game}/collects")).Json.Select(group => group["collectType"]);
        await anna.Put("profilecollects", $"/v3{anna.Game}/collects/claim", new JObject { ["collectTypes"] = new JArray(types) });
        var calendar = $"/v1/games/{Backend.Settings.GameId}/profiles/{anna.ProfileId}/logincalendars/monthly_calendar";
        foreach (var goal in (await anna.Get("logincalendar", calendar)).Json["goals"]!.Where(goal => (string?)goal["status"] == "Completed"))
            await anna.Post("logincalendar", $"{calendar}/goals/{goal["goalId"]}", new JObject());
    }

    /// <summary>Whatever they are: those that the backend does not count for itself are reported.</summary>
    private async Task FinishRandomGoals()
    {
        var quests = (await anna.Get("quests", $"/v2{anna.Game}/quests?questType=RandomDailyQuest")).Json["quests"]!;
        foreach (var chosen in quests[0]!["children"]!)
        {
            // Single throws if the backend hands out a goal that the seed does not hold exactly
            // once.
            var goal = randomGoals.Single(goal => (string?)goal["id"] == (string?)chosen["definitionId"]);
            for (var step = 0; step < (int)goal["target"]!; step++)
            {
                if ((string?)goal["counts"] is { } deed)
                    Control.Count(anna.ProfileId, deed);
                else
                    await anna.Put("quests", $"/v2{anna.Game}/quests/{goal["id"]}/progress", new JObject { ["progress"] = 1 });
            }
        }

        // Comes after the loop, because the parent stands for its children, and Finish accepts
        // nothing but a 200.
        await Finish("random_daily_parent");
    }

    private async Task Finish(string quest) => Assert.Equal(200, await Put("quests", $"quests/{quest}/state", "Complete"));

    private async Task<int> Put(string service, string path, string state) => (await anna.Put(service, $"/v2{anna.Game}/{path}", new JObject { ["state"] = state })).Status;

    // Leaves out listings for another currency and those with a gatekeeper, so that a refused
    // purchase is not due to either.
    private async Task<List<(string Id, int Price)>> Listings() =>
        [.. (await anna.Get("shopinventory", $"/v1/shops/{Clothes}/listings?&page=1&pageSize=500")).Json
            .Where(listing => (string?)listing["Price"]!["Currency"] == "soft" && (string?)listing["GatekeeperResourceName"] is null)
            .Select(listing => ((string)listing["Id"]!, (int)listing["Price"]!["SalesPrice"]!))];

    private Task<Answer> Buy(string listing) => anna.Post(
        "shoppurchase", $"/v1/games/{Backend.Settings.GameId}/profiles/{anna.ProfileId}/items/purchase",
        new JArray(new JObject { ["id"] = listing, ["shop"] = Clothes, ["additionalData"] = new JObject() }));
}
