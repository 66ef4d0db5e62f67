using Zephra.UI;

namespace Zephra.Social;

/// <summary>
/// Words that are refused because they could lead somebody to the player, such as a long number. Nothing is bad about them, so he reads another reason
/// than for bad words.
/// </summary>
public static class UnsafeWords
{
    private const float SecondsToRead = 6f;

    public static GenericNotificationPopup? Explain() => GenericNotificationPopup.Open("ZEP_WORDS_UNSAFE", null, SecondsToRead, closeOnClickOutside: true);
}
