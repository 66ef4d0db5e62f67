namespace Zephra.Social;

public sealed record SendGreetingResponse(bool Success, SendGreetingResponse.SendGreetingResponseDTO? Data, SendGreetingResponse.GreetingError? Error)
{
    public sealed record SendGreetingResponseDTO(int NextGreetingSecondsRemaining);

    /// <param name="NextGreetingSecondsRemaining">Seconds until the greeting can be sent again.</param>
    /// <param name="Reason">The name of a <see cref="ResponseType"/>, or another text that the backend defines.</param>
    /// <param name="Message">A description of the error.</param>
    public sealed record GreetingError(int NextGreetingSecondsRemaining, string? Reason, string? Message);
}
