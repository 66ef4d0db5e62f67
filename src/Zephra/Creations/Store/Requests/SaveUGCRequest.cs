using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Sends a creation and gives it back as the service keeps it.</summary>
/// <param name="task">What failures are told to have prevented.</param>
public abstract class SaveUGCRequest(string task) : CreationStoreRequest<UgcItem>
{
    private const string StoreFull = "\"storeFull\"";

    protected override UgcItem? GetSuccessValue(HttpResponseData response) => UgcServiceDataConverter.DeserializeUgcItem(TextOf(response));

    protected override UgcItem GetFailureValue(HttpResponseData httpResponse)
    {
        var failure = $"Failed to {task} UGC - {httpResponse.ErrorMessage}";
        throw (httpResponse.ErrorMessage.Contains(StoreFull, StringComparison.Ordinal) ? new StoreFullException(failure) : new ServiceException(failure));
    }

    protected override UgcItem GetDefaultValue() => throw new ServiceException($"Failed to {task} UGC - default");
}
