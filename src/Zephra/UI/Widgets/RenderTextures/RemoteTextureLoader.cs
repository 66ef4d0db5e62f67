using Engine.Drawing;
using Zephra.Assets;
using Zephra.Net;

namespace Zephra.UI;

/// <summary>Downloads one picture from a URL. The loader owns the picture and destroys it when it is disposed.</summary>
public sealed class RemoteTextureLoader : IDisposable
{
    private HttpRequest? request;

    /// <summary>Raised at the end of each load, with null if it has failed.</summary>
    public event Action<Texture?>? LoadingCompleted;

    public Texture? Texture { get; private set; }

    public AssetLoaderStatus Status { get; private set; }

    public Task LoadTextureFromCdn(string basePath, string imageName, CancellationToken token) =>
        LoadTextureFromUrl($"{basePath.Trim('/')}/{imageName.Trim('/')}", token);

    /// <summary>Loads a picture. Throws <see cref="OperationCanceledException"/> if the token or <see cref="Dispose"/> cancels the load.</summary>
    public async Task LoadTextureFromUrl(string url, CancellationToken token)
    {
        Dispose();
        var own = request = HttpRequest.Create(new HttpRequestData { Url = url, Type = HttpRequestData.RequestType.Bytes });
        var answer = await own.SendAsync(token);
        if (answer is null)
            throw new OperationCanceledException();

        var texture = answer is HttpResponseDataBytes { Success: true, Bytes: { } bytes } ? await Decode(bytes, url) : null;
        if (own != request)
        {
            texture?.DestroyNow();
            throw new OperationCanceledException();
        }

        (Texture, Status) = (texture, texture is null ? AssetLoaderStatus.Failed : AssetLoaderStatus.Succeeded);
        Receivers.Tell(LoadingCompleted, receiver => receiver(texture));
        if (texture is null)
            Report.Error($"Error loading texture: {answer.ErrorMessage}");
    }

    public void Dispose()
    {
        request?.Cancel();
        request = null;
        Status = AssetLoaderStatus.None;
        Texture?.DestroyNow();
        Texture = null;
    }

    private static async Task<Texture?> Decode(byte[] file, string url)
    {
        try
        {
            return await Texture.DecodeAsync(file, url);
        }
        catch (InvalidDataException e)
        {
            Log.Exception(e, "A downloaded picture is damaged");
            return null;
        }
    }
}
