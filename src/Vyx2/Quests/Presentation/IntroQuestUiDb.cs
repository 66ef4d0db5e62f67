using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>The arrows and hands that show new players the way.</summary>
public static class IntroQuestUiDb
{
    private static readonly StaticState<List<IAssetLoader<SceneObject>>> Helpers = new(() => []);

    /// <summary>Puts the helper at an address into a part of the screen.</summary>
    public static async Task AddUi(string address, string whereToPlaceId)
    {
        if (ShieldManager.Instance.GetContainerTransform(whereToPlaceId) is not { } place)
            return;

        var helper = Managers.AssetManager.LoadInstanceAsync(address, place);
        Helpers.Value.Add(helper);
        await helper;
    }

    public static void RemoveUiHelpers()
    {
        foreach (var helper in Helpers.Value)
            helper.Dispose();
        Helpers.Value.Clear();
    }
}
