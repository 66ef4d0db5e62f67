/*
 * Adds no data: its type alone marks the line as a single emoji.
 */
namespace Zephra.Social;

public sealed class ChatFeedUserSingleEmojiMessage(string message, Profile? profile) : ChatFeedUserMessage(message, profile);
