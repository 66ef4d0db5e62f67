/*
 * Shows the text of a chat message, or an empty text if there is no payload, and offers a button
 * that opens the messenger with the model's profile and closes the card.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class ActivityCardMessage() : ActivityUIBase("act_bar_friend_sent_message")
{
    private const string Words = "8bc58f81-4ae0-4c15-a3f7-4687d48e3278";
    private const string AnswerButton = "8bfe0f97-1f07-4e50-83e6-da8e4a3ce268";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<TextUI>(Words)?.SetText(((ActivityBarMessagePayload?)Payload)?.GetChatMessage() ?? "");
        CloseWith(AnswerButton, () => new MessengerEvent(MessengerEventType.OPEN_MESSENGER_WITH_PROFILE, Model?.Profile));
    }
}
