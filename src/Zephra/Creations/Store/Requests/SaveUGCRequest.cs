/*
 * Turns the store's answer to an upload into a UgcItem or an exception. Derived requests set the
 * address and the signed body in their constructors; this class handles what comes back. A failure
 * is recognised by markers in the error message, and each leads to an exception type that tells
 * the caller what stands in the way.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Sends a creation and gives the saved version back.</summary>
/// <param name="task">The verb in error messages, such as "create".</param>
public abstract class SaveUGCRequest(string task) : CreationStoreRequest<UgcItem>
{
    /// <summary>
    /// The quotes belong to the markers, so that they match a whole JSON string and not part of a
    /// longer word.
    /// </summary>
    private const string StoreFull = "\"storeFull\"";
    private const string DiskFull = "\"diskFull\"";
    private const string Deleted = "\"contentNotFound\"";
    private const string InCompetition = "\"takesPartInCompetition\"";
    private const string BadWords = "\"textFiltered\"";
    private const string Strangers = "\"strangerShown\"";
    private const string NewWords = "\"notAllowedToChat\"";

    protected override UgcItem? GetSuccessValue(HttpResponseData response) => UgcServiceDataConverter.DeserializeUgcItem(TextOf(response));

    /// <summary>
    /// Never returns. The first matching marker decides, and a missing answer is considered only
    /// when no marker was found.
    /// </summary>
    protected override UgcItem GetFailureValue(HttpResponseData httpResponse)
    {
        var (reason, failure) = (httpResponse.ErrorMessage, $"Failed to {task} UGC - {httpResponse.ErrorMessage}");
        throw (reason.Contains(StoreFull, StringComparison.Ordinal) ? new StoreFullException(failure)
            : reason.Contains(DiskFull, StringComparison.Ordinal) ? new DiskFullException(failure)
            : reason.Contains(Deleted, StringComparison.Ordinal) || reason.Contains(InCompetition, StringComparison.Ordinal) ? new NotChangeableException(failure)
            : reason.Contains(BadWords, StringComparison.Ordinal) ? new WordsRefusedException(failure)
            : reason.Contains(NewWords, StringComparison.Ordinal) ? new NoNewWordsException(failure)
            : StrangersIn(reason) is { Length: > 0 } strangers ? new FormerFriendsException(failure, strangers)
            : httpResponse.IsNoAnswer ? new ServiceUnreachableException(failure)
            : new ServiceException(failure));
    }

    protected override UgcItem GetDefaultValue() => throw new ServiceException($"Failed to {task} UGC - default");

    /// <summary>
    /// Gives null if the marker is absent or the message is not readable JSON. The caller treats
    /// null and an empty list alike and goes on to the more general exceptions.
    /// </summary>
    private static string[]? StrangersIn(string reason)
    {
        if (!reason.Contains(Strangers, StringComparison.Ordinal))
            return null;

        try
        {
            return JsonConvert.DeserializeAnonymousType(reason, new { Players = Array.Empty<string>() })?.Players;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
