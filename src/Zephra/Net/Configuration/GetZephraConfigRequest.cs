/*
 * Downloads the configuration of one folder and decodes it in steps: bytes to UTF-8 text,
 * decryption, then JSON. Encryption.SetEncryptionKeys must have been called before the answer is
 * read.
 */
using System.Text;
using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>Fetches and decrypts the framework configuration. The result is null, with a report, if the file cannot be read.</summary>
public sealed class GetZephraConfigRequest : ServiceBaseRequest<GetZephraConfigResponse>
{
    public GetZephraConfigRequest(string? latestFolder)
        : base(DataModels.Get<DiscoveryDataModel>().GetZephraResources(), needsAuthorization: false)
    {
        Request.Url = $"{BaseUrl}/configs/{latestFolder}/config.bytes";
        // GetSuccessValue casts the answer to HttpResponseDataBytes, so the two must change
        // together.
        Request.Type = HttpRequestData.RequestType.Bytes;
    }

    protected override GetZephraConfigResponse? GetSuccessValue(HttpResponseData response)
    {
        try
        {
            var encrypted = Encoding.UTF8.GetString(((HttpResponseDataBytes)response).Bytes!);
            return JsonConvert.DeserializeObject<GetZephraConfigResponse>(Encryption.Decrypt(encrypted));
        }
        catch (Exception e)
        {
            // Missing keys, a failed decryption and bad JSON all end here, and ZephraConfigLoader
            // turns the null into an empty list.
            Report.Exception(e, "Could not parse Json For ZephraConfig " + e.InnerException?.Message);
            return null;
        }
    }
}
