/*
 * Sends a gift through the event handler and the controller to a fake service, and checks the
 * result event or the message that comes back. Beside this it checks two helpers on their own: the
 * rounding of a waiting time and the reading of a gift's colours.
 */
using Vyx2.Social;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Tests.Social;

public sealed class GiftEventTests : FlowFixture
{
    [Fact]
    public void A_refused_gift_comes_back_and_one_too_many_says_to_wait()
    {
        var service = new FakeGifts();
        Services.Instance.Add(service, typeof(IManagedGiftsService));
        Register<GiftsController>();
        // The null in the results tells an event without a give payload from one that says false.
        var results = Record<GiftsEvent, bool?>(e => e.Payload?.GiveGiftPayload?.Success);

        Send();
        Assert.Equal([false], results);

        // Too many requests must not look like an ordinary refusal: the event carries no result,
        // and the player gets a message.
        service.Failure = new TooManyRequestsException("enough", "GiveGift");
        Send();
        Assert.Equal([false, null], results);
        Assert.Equal(["VYX2_GIFT_DAILY_LIMIT"], Messages);
    }

    /// <summary>
    /// Seconds are rounded up to the next minute before the hours are split off: 59 gives 0:01,
    /// 3599 gives 1:00 and not 0:60. Hours run on past a day, as 90,000 seconds give 25.
    /// </summary>
    [Theory]
    [InlineData(59, 0, 1)]
    [InlineData(3599, 1, 0)]
    [InlineData(5400, 1, 30)]
    [InlineData(90_000, 25, 0)]
    public void A_wait_never_reads_shorter_than_it_is(int seconds, int hours, int minutes) => Assert.Equal((hours, minutes), GiftMessages.RoundedUp(seconds));

    /// <summary>
    /// Lower-case names are read too. An empty colour list, damaged JSON and null all give null
    /// instead of an empty list or an exception.
    /// </summary>
    [Theory]
    [InlineData("""{ "zephraData": { "colors": "#FF0000FF,,nonsense" } }""", 2)]
    [InlineData("""{ "ZephraData": { "Colors": "" } }""", null)]
    [InlineData("{ damaged", null)]
    [InlineData(null, null)]
    public void The_colours_of_a_gift_are_read_from_whatever_it_brings(string? data, int? count) =>
        Assert.Equal(count, GiftItemAdditionalData.GetColors(GiftItemAdditionalData.GetAdditionalDataFromJson(data))?.Count);

    private void Send()
    {
        new GiftsEventHandler().Execute(new GiftsEvent(
            GiftsEventType.SEND_GIFT, new GiftPayload(Player, new Profile("friend"), new ItemRelation(new ItemDescription()), "For you", null)));
        RunFrames(3);
    }

    private sealed class FakeGifts : ServiceBase, IManagedGiftsService
    {
        public Exception? Failure { get; set; }

        public Task<OpenGiftPayload> OpenGift(string giftId, CancellationToken token) => throw new NotSupportedException();

        /// <summary>
        /// The receiver is checked so that the refusal comes back only if the handler passed on the
        /// friend's id.
        /// </summary>
        public Task<GiveGiftPayload> GiveGift(
            string? receiverProfileId, IItemRelation? itemRelation, string? message, string additionalData, string sendingId, CancellationToken token) =>
            Failure is null && receiverProfileId == "friend"
                ? Task.FromResult<GiveGiftPayload>(new GiveGiftPayload { Success = false })
                : Task.FromException<GiveGiftPayload>(Failure!);
    }
}
