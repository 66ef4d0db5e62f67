using Engine.Drawing;

namespace Zephra.Hud;

public static class NewsService
{
    /// <summary>Null where the backend does not answer.</summary>
    public static Task<IReadOnlyList<NewsItem>?> GetNews(
        TypeFilter typeFilter, GenderFilter genderFilter, VipFilter vipFilter, AgeFilter ageFilter, CancellationToken token) =>
        new GetNewsRequest(genderFilter, vipFilter, ageFilter, typeFilter).TrySend(token);

    /// <summary>What the signed-in player reads in the game, without the items of the loading screen.</summary>
    public static Task<IReadOnlyList<NewsItem>?> GetNews(string? genders, bool isVip, CancellationToken token) => new GetNewsRequest(genders, isVip).TrySend(token);

    /// <summary>The picture belongs to the caller. Null where there is none.</summary>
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
