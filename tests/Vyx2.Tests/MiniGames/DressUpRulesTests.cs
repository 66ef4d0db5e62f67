/*
 * Checks the scoring, ranking and clothes-listing rules of the dress-up game on plain values, with
 * no server involved. The first two tests compare the result of a static method, while the clothes
 * test drives an asynchronous provider through Script. That provider reads a collection set
 * through a static method, so the collection belongs to its type and not to one provider.
 */
using Vyx2.Avatars;
using Vyx2.MiniGames;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Tests.MiniGames;

public sealed class DressUpRulesTests : FlowFixture
{
    /// <summary>
    /// Player ids are the positions of the scores, so 9, 4, 9 makes "0" and "2" the winners. No
    /// scores must give an empty set, not an exception from taking a maximum.
    /// </summary>
    [Theory]
    [InlineData(new[] { 9, 4, 9 }, new[] { "0", "2" })]
    [InlineData(new[] { 5 }, new[] { "0" })]
    [InlineData(new int[0], new string[0])]
    public void All_with_the_most_stars_win_a_round(int[] scores, string[] winners) => Assert.Equal(
        winners.ToHashSet(), DressUpStateWinner.ExtractWinners(scores.Select((score, player) => new DressUpScore($"{player}", score))));

    /// <summary>
    /// A rank is one more than the number of higher scores: 20 has two above it and gets 3, and
    /// both 10s have three above them and get 4.
    /// </summary>
    [Fact]
    public void Equal_scores_share_a_place_and_the_next_one_counts_all_before_it() => Assert.Equal(
        [1, 1, 3, 4, 4], DressUpStateGameEnd.CreateRankedScores([.. new[] { 30, 30, 20, 10, 10 }.Select(score => new DressUpPlayerScorePayload("x", score))]).Select(score => score.Rank));

    /// <summary>
    /// A limit of 0 means no limit, so all three matching garments are expected.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { "second", "third", "first" })]
    [InlineData(2, new[] { "second", "third" })]
    public void Clothes_stand_in_the_order_of_the_tags_and_each_once(int limit, string[] expected)
    {
        var provider = new WornClothesDataProvider(new DressUpGameProviderSettings { TagIds = ["a", "b"], LimitAmount = limit, CollectionType = ClothesCollectionType.GameClothes }, new ShopModel());
        // Relies on the static collection being unset at the start of each case.
        Assert.False(Script.Finish(provider.HasData(CancellationToken.None)));
        // Tags lead and the collection's order comes second: "a" yields second and third, then "b"
        // adds first and does not repeat second. With a limit of 2 the list ends before "b" adds
        // anything.
        WornClothesDataProvider.SetCollection([Garment("first", "b"), Garment("second", "a", "b"), Garment("none", "c"), Garment("third", "a")], ClothesCollectionType.GameClothes);

        var pages = provider.GetEnumerator();
        Assert.True(Script.Finish(pages.MoveNext(CancellationToken.None)));
        Assert.Equal(expected, pages.Current!.Cast<VyxAvatarItemRelation>().Select(item => item.Item.LookUpId));
        Assert.False(Script.Finish(pages.MoveNext(CancellationToken.None)));
    }

    [Fact]
    public void A_garment_needs_no_look_up_and_a_damaged_one_is_left_out()
    {
        Services.Instance.Add(new ManagedTagService(), typeof(IManagedTagService));
        // The middle colour cannot be read; it is dropped and the garment is kept, which leaves
        // two colours.
        var hat = new ItemPayload("hat", new AdditionalDataPayload(new ZephraDataPayload("#FF0000,nonsense,#00FF00FF", "picture"), new Vyx2DataPayload("headwear,hair")), "hat", "NAME", ["153"]);
        Assert.True(DressUpHelper.TryCreateVyxAvatarFromData(hat, out var item));
        Assert.Equal(["headwear", "hair"], item.Types);
        Assert.Equal(2, item.Item.AdditionalData!.ZephraData!.DefaultColors!.Count);

        Assert.False(DressUpHelper.TryCreateVyxAvatarFromData(hat with { AdditionalData = null }, out _));
    }

    private static VyxAvatarItemRelation Garment(string id, params string[] tags) =>
        new(new ItemDescription { Id = "", LookUpId = id, Tags = [.. tags.Select(tag => new ItemTag(tag))] });
}
