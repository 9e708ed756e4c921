/*
 * Keeps itself going round the steps. A change of Steps.SelectedIndex, by hand or by the timer,
 * fades the box out, has SetInfoText rebuild it and fades it in; SetInfoText also restarts the
 * timer, whose end selects the next step.
 */
namespace Vell.Client;

/// <summary>The reels of the three machines at each step of their cycle, which it shows in turn.</summary>
public sealed partial class SlotInfoPanel : PopupView
{
    const double StepSeconds = 10, Fade = 0.3;

    readonly List<Product> _products;

    public SlotInfoPanel(List<Product> products)
    {
        InitializeComponent();
        _products = products;
        Steps.ItemsSource = Enumerable.Range(1, OfferRules.SlotCycle).Select(step => Localization.Text("OfferGames/Slot/Purchase", ("step", step))).ToList();
        Steps.SelectedIndex = 0;
        // Attached after the first index is set, so the first step appears without a fade.
        Steps.SelectionChanged += (_, _) => SetCanvasFade();
        SetInfoText();
    }

    void SetCanvasFade()
    {
        BoxParent.KillTweens();
        BoxParent.Sequence().Append(BoxParent.FadeTo(0, Fade)).Call(SetInfoText).Append(BoxParent.FadeTo(1, Fade));
    }

    void SetInfoText()
    {
        // With nothing selected the index is -1, which counts as step 0.
        var step = Math.Max(0, Steps.SelectedIndex);
        BoxParent.DestroyChildren();
        foreach (var product in _products)
        {
            var column = new StackPanel { Spacing = 6, Children = { new TextBlock { Classes = { "title", "centred" }, Text = product.LocalizedPriceText } } };
            foreach (var value in MiniSlot.ProductModel(product, step))
                column.Add(new AmountText { Classes = { "number" }, Amount = value, TextAlignment = TextAlignment.Center });
            BoxParent.Add(new Surface { Classes = { "well" }, Padding = new(16), Child = column });
        }
        // Ends the old countdown, so a step chosen by hand gets its full ten seconds.
        RatioProgres.KillTweens();
        RatioProgres.To(ProgressBar.ValueProperty, 0, StepSeconds).From(1).Ease(Ease.Linear)
            .OnComplete(() => Steps.SelectedIndex = (step + 1) % OfferRules.SlotCycle);
    }
}
