/*
 * Lets the player choose what should follow from a profile report and explain it in his own words.
 */
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Social;

[LoadableId("d9f3ee3d-379d-4780-a19e-5dd0fc069ac3")]
public sealed class ReportProfileWhatToDoView : ReportSubView<ReportProfileViewModel>
{
    protected override void SetUpControls()
    {
        OfferWishes();
        SetComponentVisible("explanation-row", DataModels.Get<DiscoveryDataModel>().KnowsAdditions);
        var input = Loadable!.Part<InputFieldUI>("explanation");
        var counter = Loadable.Part<TextUI>("counter");
        // Fills the counter before the first edit; 12 characters with a limit of 200 give
        // "12/200".
        Count(input.GetEnteredText());
        AddInputListener("explanation", text =>
        {
            Count(text);
            Model.Explanation = text;
        });

        void Count(string text) => counter.SetText($"{text.Length}/{input.CharacterLimit}");
    }
}
