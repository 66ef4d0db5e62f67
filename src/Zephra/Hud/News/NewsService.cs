using Engine.Drawing;

namespace Zephra.Hud;

public static class NewsService
{
    /// <summary>Gives null if the backend does not answer.</summary>
    public static Task<IReadOnlyList<NewsItem>?> GetNews(
        TypeFilter typeFilter, GenderFilter genderFilter, VipFilter vipFilter, AgeFilter ageFilter, CancellationToken token) =>
        new GetNewsRequest(genderFilter, vipFilter, ageFilter, typeFilter).TrySend(token);

    /// <summary>Gives the news for the signed-in player, without the items for the loading screen.</summary>
    public static Task<IReadOnlyList<NewsItem>?> GetNews(string? genders, bool isVip, CancellationToken token) => new GetNewsRequest(genders, isVip).TrySend(token);

    /// <summary>Loads a picture, which the caller has to destroy. Gives null if it cannot be loaded.</summary>
    public static async Task<Texture?> GetNewsImage(string imageName, CancellationToken token)
    {
        if (await new GetNewsImageRequest(imageName).TrySend(token) is not { } file)
            return null;

        Texture picture;
        try
        {
            picture = await Texture.DecodeAsync(file, imageName);
        }
        catch (InvalidDataException e)
        {
            Report.Exception(e, "Could not load news image");
            return null;
        }

        if (token.IsCancellationRequested)
            picture.DestroyNow();
        token.ThrowIfCancellationRequested();
        return picture;
    }
}
