using System.Text;
using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Loads the file with those data of a prop that its template does not contain, such as its interactions and its number of users.</summary>
public sealed class PropModelLoader(IRoomModelSerializer serializer)
{
    public async Task<PropModel> Load(string name, CancellationToken token)
    {
        var (assets, key) = (Managers.AssetManager, $"{name}_prop_model");
        using var loader = assets.CanLoadAsset<TextAsset>(key)
            ? assets.LoadAssetAsync<TextAsset>(key)
            : assets.LoadAssetBlind<TextAsset>(key, ZephraFileExtensions.JSON);
        var file = await loader.WaitAsync(token) ?? throw new FileNotFoundException(loader.ErrorMessage);
        var model = serializer.DeserializeElementModel(Encoding.UTF8.GetBytes(file.Text)) ?? throw new InvalidDataException($"{key} describes no prop.");
        model.HasTrustedOptions = true;
        return model;
    }
}
