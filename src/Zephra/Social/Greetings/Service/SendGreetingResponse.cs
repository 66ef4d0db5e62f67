namespace Zephra.Social;

public sealed record SendGreetingResponse(bool Success, SendGreetingResponse.SendGreetingResponseDTO? Data, SendGreetingResponse.GreetingError? Error)
{
    public sealed record SendGreetingResponseDTO(int NextGreetingSecondsRemaining);

    /// <summary>Its reason is the name of a <see cref="ResponseType"/>, or a text that only the backend knows.</summary>
    public sealed record GreetingError(int NextGreetingSecondsRemaining, string? Reason, string? Message);
}
