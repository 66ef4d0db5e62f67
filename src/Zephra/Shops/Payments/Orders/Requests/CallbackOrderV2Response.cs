/*
 * Holds the outcome of a receipt callback, which is a success only with error code 0.
 */
namespace Zephra.Shops;

public sealed record CallbackOrderV2Response(int ErrorCode, int ErrorReasonCode, string? Message)
{
    public enum ErrorReason
    {
        Unknown = 0,
        RequiredParameterMissing = 1,
        InvalidChecksum = 2,
        FailedToParse = 3,
        InvalidTimestamp = 4,
        PurchaseNotComplete = 7,
        Google_Error1 = 8,
        Google_Error2 = 9,
        Google_Error3 = 10,
        Apple_Error1 = 11,
        Apple_Error2 = 12,
        Apple_Error3 = 13,
        Apple_Error4 = 14,
        Apple_Error5 = 15,
        Apple_UUIDNotFound = 16,
        Apple_UUIDNotValid = 17,
        Google_UUIDNotFound = 18,
        Google_UUIDNotValid = 19,
    }

    public bool Success => ErrorCode == 0;

    /// <summary>
    /// The cast does not check the number: 5 has no name here and stays 5, so a switch over this
    /// needs a default arm.
    /// </summary>
    public ErrorReason ErrorType => (ErrorReason)ErrorReasonCode;
}
