/*
 * Shows a line from the game in a row of fixed height, whatever the width or the length of the
 * message.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class ChatFeedSystemMessageRenderer : ChatFeedBaseRenderer
{
    public const string Layout = "chat_feed_system_message_renderer";

    private const float Height = 20f;

    private const string Words = "b73a432e-d00b-45ee-b1f0-49d2fe4f44fa";

    public override string GetResourceId() => Layout;

    public override float GetHeight(float maxWidth) => Height;

    /// <summary>
    /// A model that is not a chat message sets null as the text.
    /// </summary>
    public override void RenderModel() => GetComponentById<TextUI>(Words)?.SetText((Model as IChatFeedMessage)?.Message);
}
