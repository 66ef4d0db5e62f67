/*
 * Posts one message to the history of its conversation and reads back the message that the server
 * returns. After a failure, GetFailureValue reads the server's reason if there is one, logs it
 * with the status code, and throws an exception that carries the unsent message.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Sends a message; throws a <see cref="SendMessageException"/> if that fails.</summary>
public sealed class SendMessageRequest : MessengerRequest<SendMessageResponse>
{
    /// <summary>
    /// Kept so that the exception can hand it back to the caller after a failure.
    /// </summary>
    private readonly MessengerMessage message;

    public SendMessageRequest(MessengerMessage message)
    {
        this.message = message;
        Request.Verb = "POST";
        SetPath("v1", "conversations", message.ConversationId, "history");
        Request.SetBody(message.ToSendMessageJson());
    }

    protected override SendMessageResponse GetSuccessValue(HttpResponseData response) => new(response.Success, MessengerMessage.FromJson(TextOf(response)));

    /// <summary>Logs nothing here, because the answer may quote the private message.</summary>
    protected override void LogServiceError()
    {
    }

    protected override SendMessageResponse GetFailureValue(HttpResponseData httpResponse)
    {
        var error = ReadError(httpResponse);
        // Leaves out the error's Message, which could quote the private text.
        Report.Error(
            $"SendMessageRequest::GetFailureValue() - Failed with StatusCode: \"{httpResponse.StatusCode}\" and reason \"{error?.ReasonPhrase}\"");
        throw new SendMessageException(message, error);
    }

    private static SendMessageResponseError? ReadError(HttpResponseData response)
    {
        // Comparing with true also covers missing headers or a missing Content-Type, which give
        // null. A value such as "application/json; charset=utf-8" passes, since only a part has to
        // match.
        if (response.Headers?.GetValueOrDefault("Content-Type")?.Contains("application/json", StringComparison.OrdinalIgnoreCase) != true)
            return null;

        try
        {
            return JsonConvert.DeserializeObject<SendMessageResponseError>(response.ErrorMessage);
        }
        catch (JsonException)
        {
            // Malformed JSON counts as no reason, so that the caller still gets a
            // SendMessageException instead of a JsonException.
            return null;
        }
    }
}
