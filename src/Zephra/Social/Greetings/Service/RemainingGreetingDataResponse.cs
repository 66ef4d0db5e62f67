/*
 * Holds the answer to GetRemainingGreetingDataRequest: the greetings left and a time.
 */
namespace Zephra.Social;

public sealed record RemainingGreetingDataResponse(int RemainingGreetings, DateTime TimeAtRemainingUpdated);
