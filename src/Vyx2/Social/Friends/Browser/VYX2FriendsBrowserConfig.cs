/*
 * Sets "fame-level" as the progression key of the friends browser.
 */
using Zephra.Social;

namespace Vyx2.Social;

public sealed class VYX2FriendsBrowserConfig : DefaultFriendsBrowserConfig
{
    public override string ProgressionKey => "fame-level";
}
