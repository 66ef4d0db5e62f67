/*
 * Publishes a look straight through UgcService, without a click in the editor. The avatar that the
 * player wears becomes the only element of a document, which is uploaded together with a picture
 * under the given title and privacy.
 */
using Engine.Drawing;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Creations;
using Zephra.Net;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Publishes a look of what he wears, as the looks editor does.</summary>
    public Player MakesALook(string title, string privacy = PrivacyStatusStrings.Public) => Does(async () =>
    {
        var document = new UGCModel { Elements = [new AvatarElementModel(VyxAvatarModel.Active, Current.Profile!.Id)] };
        // Without a preview in the scene there is nothing to photograph, so the placeholder goes
        // up instead.
        var picture = (SkeletalAvatarPreview.Instance is { } preview ? (await preview.GetFullBodySnapshot())! : BuiltInPictures.Placeholder).EncodePng();
        var record = new PgcData { Content = SerializationUtility.Serialize(document), InternalDataType = "PgcV1", Texts = [] };
        await Services.Require<UgcService>().CreateUgcAsync(
            Current.Profile.Id!, UGCTypeStrings.Looks, title, privacy, [], UgcManager.SnapshotIdentifier,
            [new(record.ToBson(), "", "PgcV1"), new(picture, "png", UgcManager.SnapshotIdentifier)], default);
    });
}
