/*
 * Builds two labels from a template and checks which text each shows under a running, an expired
 * and a missing membership. One label switches the key of a localising component, the other
 * switches plain text. The profile has to be in the session before the template is instantiated,
 * because the labels are read straight afterwards.
 */
using Engine.Text;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Tests.Shops;

public sealed class VipLabelTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(1, "VIP_KEY", "9 left")]
    [InlineData(-1, "KEY", "3 left")]
    [InlineData(null, "KEY", "3 left")]
    public void A_label_may_say_something_else_to_vips(int? daysOfMembership, string translated, string plain)
    {
        PlainTexts.Install();
        if (daysOfMembership is { } days)
        {
            // The expiry is counted from the server's time: one day ahead is a member, one day
            // back is not. With null the session gets no profile here, and the ordinary text has
            // to appear.
            var membership = new Membership { LastTierExpiry = new DateTimeOffset(CurrentServerTime.UtcNow).AddDays(days) };
            DataModels.Get<UserSession>().Profile = new Profile("1") { Membership = membership };
        }

        var labels = Template.Parse("""
            {
              "name": "Labels", "rect": "stretch",
              "children": [
                { "name": "Key", "id": "key", "rect": "stretch", "components": ["TextGraphic",
                  { "type": "TemplateLocalize", "fields": { "text": "#key" } },
                  { "type": "SwitchLocaleDependingOnVIPStatus", "fields": { "nonVipLocale": "KEY", "vipLocale": "VIP_KEY" } }] },
                { "name": "Plain", "rect": "stretch", "components": ["TextGraphic",
                  { "type": "SwitchTextDependingOnVIPStatus", "fields": { "nonVipText": "3 left", "vipText": "9 left" } }] }
              ]
            }
            """, "labels").Root.Instantiate();

        // The labels come in template order, the localised one first, and its expected text is the
        // key itself.
        Assert.Equal([translated, plain], labels.GetAllInChildren<TextGraphic>().Select(label => label.Text));
    }
}
