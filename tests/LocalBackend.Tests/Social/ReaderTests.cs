/*
 * Checks when a player's words reach a reader who may be a child, and which reason is given when
 * they do not. The setup gives Anna the right to chat, a stock of gifts and a creation of the
 * child's to comment on, so that what stops her words lies with the child. Reached then tries all
 * the ways at once, using Obstacle for the messages, and the tests compare its results before and
 * after each change.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

/// <summary>Anna writes to a child in every way: a message, a gift with words, and a comment below its home.</summary>
public sealed class ReaderTests : BackendFixture
{
    private const string IceCream = "icecream";

    private PlayerClient anna = null!;
    private PlayerClient child = null!;
    private string home = "";

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        (anna, child) = (await Guest("anna"), await Guest("child"));
        Control.AllowChat(anna.ProfileId);
        Control.RaiseTo(anna.ProfileId, level: 8);
        // Reached gives one away per call and is called four times in the longest test, so five
        // are enough.
        Control.GrantItem(anna.ProfileId, IceCream, 5);
        home = Control.AddCreation(child.ProfileId, "MyHome", "Home", [1]);
    }

    /// <summary>
    /// The birth month is the current one, thirteen years back. Registering alone changes nothing;
    /// only the parent's consent does. Moving on 31 days always leads into a later month, past the
    /// birth month, and the consent must still hold.
    /// </summary>
    [Fact]
    public async Task A_child_gets_nobodys_words_until_a_parent_agrees_and_goes_on_getting_them_when_it_comes_of_age()
    {
        Assert.Equal(("receiverNotAllowedChat", "", "Forbidden"), await Reached());

        await child.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = Control.Now.Year - 13 });
        await child.Persisted("PrivacyUpdateMonthOfBirth", new JObject { ["mob"] = Control.Now.Month });
        await child.Persisted("PrivacySubmitParentEmail", new JObject { ["parentEmail"] = "parent@example.org" });
        Control.Register(child.ProfileId);
        Assert.Equal(("receiverNotAllowedChat", "", "Forbidden"), await Reached());

        Control.AcceptTermsAsParent(child.ProfileId);
        Assert.Equal((null, "For you", null), await Reached());

        Control.AdvanceClock(TimeSpan.FromDays(31));
        await anna.RefreshGrant();
        Assert.Equal((null, "For you", null), await Reached());
    }

    /// <summary>
    /// The first reason listed is what counts. A reader without chat is named before an author
    /// without chat, and that author's own lack before a block. Once the author may chat the block
    /// shows, until the reader's deleted profile takes its place.
    /// </summary>
    [Fact]
    public async Task Who_may_not_write_learns_first_that_the_other_one_gets_no_messages()
    {
        var guest = await Guest("guest");
        Assert.Equal("receiverNotAllowedChat", await Obstacle(guest, child));
        Assert.Equal("senderNotAllowedChat", await Obstacle(guest, anna));

        Control.Block(anna.ProfileId, guest.ProfileId);
        Assert.Equal("senderNotAllowedChat", await Obstacle(guest, anna));
        Control.AllowChat(guest.ProfileId);
        Assert.Equal("receiverNotAllowedChat", await Obstacle(guest, anna));

        await anna.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {}", new JObject { ["loginId"] = anna.LoginId, ["profileId"] = anna.ProfileId });
        Assert.Equal("receiverHasLeft", await Obstacle(guest, anna));
    }

    private static async Task<string?> Obstacle(PlayerClient author, PlayerClient reader) => (string?)(await author.Get(
        "gamemessaging", $"/v1/legacy/profiles/{author.ProfileId}/conversations/profiles/{reader.ProfileId}/permissions")).Json["disallowedReasons"]!.FirstOrDefault();

    /// <returns>Why no message would arrive, the words that went with a gift, and why a comment was refused.</returns>
    private async Task<(string? Message, string? Gift, string? Comment)> Reached()
    {
        var things = (await anna.Get("profileinventory", $"/v1{anna.Game}/inventory/items")).Json;
        var gift = await anna.Query("edgegifts", "mutation GiveGifts", new JObject
        {
            ["giverProfileId"] = anna.ProfileId, ["receiverProfileId"] = child.ProfileId, ["message"] = "For you",
            ["inventoryItemId"] = things.First(entry => (string?)entry["objectId"] == IceCream)["id"],
        });
        // The gift itself succeeds even when its words are withheld; the message is then empty.
        Assert.True((bool)gift["giveGift"]!["success"]!);

        var comment = await anna.Query("edgecomments", "mutation SendComment($text: String!) {}", new JObject
        {
            ["entityType"] = "UGC", ["threadId"] = home, ["text"] = "Hello", ["author"] = anna.ProfileId,
        });
        var thread = await anna.Query("edgecomments", "query GetComments($pageSize: Int) {}", new JObject { ["entityType"] = "UGC", ["threadId"] = home, ["pageSize"] = 30 });
        // The thread must say that comments are read exactly when one could be posted.
        Assert.Equal((bool)comment["postComment"]!["success"]!, (bool)thread["comments"]!["areRead"]!);
        return (await Obstacle(anna, child), (string?)gift["giveGift"]!["gift"]!["message"], (string?)comment["postComment"]!["error"]);
    }
}
