using Vyx2.Rooms;
using Zephra.Rooms;

namespace Vyx2.Tests.Rooms;

public sealed class WayBackTests
{
    /// <summary>Whoever is refused goes on to the default room. Without a line he has to stay with his own.</summary>
    [Theory]
    [InlineData(0, MatchMakerReasonPhrase.None, false)]
    [InlineData(0, MatchMakerReasonPhrase.RoomNotFound, true)]
    [InlineData(500, MatchMakerReasonPhrase.None, true)]
    public void A_broken_line_is_no_refusal(int status, MatchMakerReasonPhrase reason, bool isAnswered)
    {
        var response = new JoinChatRoomResponse { ResponseCode = status, Error = new MatchMakerError { Message = "Connection refused", ReasonPhrase = reason } };

        Assert.Equal(isAnswered, response.IsAnswered);
    }
}
