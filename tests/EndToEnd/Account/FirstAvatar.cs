/*
 * Stands in for the avatar helper of the game: loading gives a bare model without asking anybody,
 * while saving posts a tiny signed avatar through the game's own request classes. A test can make
 * the first saves come to nothing by setting Failures. Upload needs a signed-in session with a
 * profile, since the address is built from the profile's id.
 */
using System.Security.Cryptography;
using System.Text;
using Engine.Drawing;
using Vyx2.Avatars;
using Zephra.Account;
using Zephra.Avatars;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;

namespace EndToEnd.Account;

/// <summary>Saves a plain avatar to the real backend.</summary>
internal sealed class FirstAvatar : IAvatarModelHelper
{
    /// <summary>Lets the next attempts save nothing.</summary>
    public int Failures { get; set; }

    public Task<VyxAvatarModel?> LoadModelFromAvatarId(string avatarId, CancellationToken token) => Task.FromResult<VyxAvatarModel?>(new() { Gender = "Girl" });

    public Task<VyxAvatarModel?> LoadModelFromProfileId(string profileId, CancellationToken token, bool completeInventoryData) =>
        LoadModelFromAvatarId("", token);

    /// <summary>
    /// Null tells the caller that nothing was saved. With Failures at 2, two calls return null and
    /// the third uploads; the count then goes on below zero, which still uploads.
    /// </summary>
    public Task<UgcItem?> SaveLookData(VyxAvatarModel model, Texture? face, Texture? fullBody) =>
        Failures-- > 0 ? Task.FromResult<UgcItem?>(null) : new Upload().Send(CancellationToken.None);

    public void SetCache(string profileId, VyxAvatarModel model)
    {
    }

    public void ClearCache()
    {
    }

    internal sealed class Preview : AvatarPreview
    {
        public override VyxAvatarModel Model { get; } = new();

        public override Task<LookDataModel> GenerateLookAsync() => Task.FromResult(DataModels.Get<LookDataModel>());

        public override void SetActiveSkeletalAvatarModel(VyxAvatarModel model)
        {
        }
    }

    private sealed class Upload : ServiceBaseRequest<UgcItem>
    {
        public Upload()
            : base(DataModels.Get<DiscoveryDataModel>().GetProfileGeneratedContent(), needsAuthorization: true)
        {
            var environment = GameConfig.Instance.EnvironmentConfig;
            var picture = new { data = new byte[] { 1, 2, 3 }, extension = "png", resourceType = "face" };
            // The bytes are made once and used twice, for the signature and as the body.
            // Serialising them anew for either could break the match between the two.
            var body = new { Type = "avatar", Resources = new[] { picture } }.ToBson();
            Request.Url = $"{BaseUrl}/v2/profiles/{DataModels.Get<UserSession>().Profile!.Id}/games/{environment.GameId}/avatars";
            Request.Verb = "POST";
            Request.RequestHeaderType = "application/bson";
            // An HMAC-SHA256 of the body with the configured salt as its key, in Base64 after a
            // leading "3".
            Request.AddHeader("signature", "3" + Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(environment.UGCSalt!), body)));
            Request.SetBody(body);
        }

        /// <summary>
        /// The new avatar's id is all that is taken from the answer.
        /// </summary>
        protected override UgcItem? GetSuccessValue(HttpResponseData response) =>
            new() { Id = JsonText.ReadObject(((HttpResponseDataText)response).Text).GetString("id") };
    }
}
