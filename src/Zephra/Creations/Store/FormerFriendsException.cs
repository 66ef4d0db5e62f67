using Zephra.Net;

namespace Zephra.Creations;

/// <summary>The creation was not saved because others would see players in it who are no friends of its owner any more.</summary>
/// <param name="message">What the service has answered.</param>
/// <param name="players">Their profile ids.</param>
public sealed class FormerFriendsException(string message, string[] players) : ServiceException(message)
{
    public string[] Players => players;
}
