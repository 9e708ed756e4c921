/*
 * Turns a checked description of nested elements into controls under a parent panel, one share of
 * components per frame. Build drives a single iterator: Generate walks the nodes depth first while
 * Apply turns each component into controls or handlers, and then Finish reports, waits for
 * pictures and runs the queued work. Steps that need the layout or elements from further on in the
 * tree go into _whenLaidOut instead of running at once. Some element names, such as softMaskImage
 * and Handle, carry a meaning, and for these two the order of building matters.
 */
using Avalonia.VisualTree;
using SkiaSharp;

namespace Vell.Client;

/// <summary>Builds an offer's element tree, a little in each frame, and gathers the elements whose names are reserved, in the order of building.</summary>
sealed partial class OfferTree
{
    /// <summary>
    /// Counts components, not elements: a tree with 100 of them pauses after the 48th and the 96th,
    /// and the last four share a step with the start of Finish.
    /// </summary>
    const int ComponentsPerFrame = 48;
    const double PictureSeconds = 4;

    readonly List<OfferElement> _all = [];
    readonly List<Action> _whenLaidOut = [];
    /// <summary>
    /// The latest softMaskImage built so far; AddMask reads it at once, so a mask component that
    /// comes earlier in the tree uses its own element.
    /// </summary>
    OfferElement? _maskPicture;
    int _imageProcessCount;

    /// <exception cref="InvalidDataException">The tree is missing, too deep or too large.</exception>
    public OfferTree(ObjectbaseData? node, Panel parent) => Root = parent.Add(new OfferElement(TreeLimits.Check(node)));

    public OfferElement Root { get; }

    public StepSlider? Slider { get; private set; }

    /// <summary>Ends without a word when the root is gone.</summary>
    /// <param name="built">All elements are there.</param>
    /// <param name="ready">Their pictures have come too, or have been waited for long enough.</param>
    public void Build(Action<Exception> failed, Action built, Action ready)
    {
        // Concat starts Finish only when Generate has run out, so built is called after the last
        // component. The first Step runs inside Build itself, so the first share is made before
        // Build returns.
        var steps = Generate(Root).Concat(Finish()).GetEnumerator();
        Step();

        void Step()
        {
            if (Root.IsGone) return;
            try
            {
                // Whatever throws in a step, be it a component, a callback or queued work, ends in
                // failed, and no further frame is asked for.
                if (steps.MoveNext()) Clock.NextFrame(Step);
            }
            catch (Exception fault)
            {
                failed(fault);
            }
        }

        IEnumerable<bool> Finish()
        {
            built();
            var lastMoment = Clock.RealNow + PictureSeconds;
            // Yields once even when no picture is pending, so a frame passes between built and the
            // queued work; after that it goes on until the count is zero or four seconds are over.
            do yield return true;
            while (_imageProcessCount > 0 && Clock.RealNow < lastMoment);

            _whenLaidOut.ForEach(action => action());
            ready();
        }
    }

    static T Read<T>(ComponentData component) =>
        Use.Cast<T>(component.Data) ?? throw new InvalidDataException($"A component {component.Type} lacks its data.");

    /// <summary>Yields whenever a frame has had its share.</summary>
    IEnumerable<bool> Generate(OfferElement root) => Components(root).Index().Where(step => (step.Index + 1) % ComponentsPerFrame == 0).Select(_ => true);

    IEnumerable<ComponentData> Components(OfferElement element)
    {
        _all.Add(element);
        foreach (var component in element.Node.componentList)
        {
            Apply(element, component);
            yield return component;
        }

        foreach (var child in element.Node.childDataList)
        {
            foreach (var component in Components(element.Add(new OfferElement(child)))) yield return component;
        }

        element.IsVisible = element.Node.Active;
    }

    void Apply(OfferElement element, ComponentData component)
    {
        switch (component.Type)
        {
            // A Rect without data fails the when test, matches no other case and is passed over,
            // whereas the types that go through Read throw.
            case ComponentType.Rect when Use.Cast<RectData>(component.Data) is { } rect:
                element.Lay(rect);
                break;
            case ComponentType.Image:
                AddPicture(element, Read<ImageData>(component));
                break;
            case ComponentType.RawImage:
                AddPicture(element, Read<RawImageData>(component).ToImage());
                break;
            case ComponentType.SideProductIcon:
                element.AddImage(Read<ImageData>(component));
                if (element.Name == "sim") SideIcons.Add(element);
                break;
            case ComponentType.RichText:
                element.AddLabel(Read<TextData>(component));
                break;
            case ComponentType.Localized:
                element.AddTranslation(Read<LocalizedData>(component));
                break;
            case ComponentType.Button:
                element.AddKey().Click += (_, _) => Press(element);
                break;
            case ComponentType.StoreBuyButton:
                element.AddBuyButton();
                break;
            case ComponentType.PanelProvider:
                var provider = new ButtonPanelProvider { type = (ViewerType)Read<ButtonPanelProviderData>(component).panelIndex };
                element.AddKey().Click += (_, _) => provider.Provide();
                break;
            case ComponentType.Slider:
                Slider = element.Fill(new StepSlider { VerticalAlignment = Avalonia.Layout.VerticalAlignment.Center });
                break;
            case ComponentType.TweenAnimation:
                var tween = Read<TweenAnimData>(component);
                // The end element is looked up when the tween starts, so it may stand later in the
                // tree; among equal names the first one built wins.
                _whenLaidOut.Add(() => TreeTweens.Play(element, tween, _all.Find(other => other.Name == tween.endValueTransformName)));
                break;
            case ComponentType.SoftEdgeMask:
                AddMask(element, Read<MaskData>(component));
                break;
        }
    }

    void Press(OfferElement element)
    {
        if (element.BuyButton is { } buy) buy.OnClickLogic();
        else if (element.Name == "leftSlideButton") Slider?.Step -= 1;
        else if (element.Name == "rightSlideButton") Slider?.Step += 1;
    }

    void AddPicture(OfferElement element, ImageData look)
    {
        var view = element.AddImage(look);
        if (!string.IsNullOrEmpty(look.value)) Load(view, look.value);
        else if (element.Name == "sim") SideIcons.Add(element);

        // A handle is tied to the slider only if the slider already exists and its parent is an
        // ancestor of the handle, so the slider component must come first.
        if (element.Name == "softMaskImage") _maskPicture = element;
        else if (element.Name == "Handle" && Slider is { Parent: Control track } slider && track.IsVisualAncestorOf(element)) Carry(element, slider);
    }

    /// <summary>Only what comes from a host is waited for: the loader reports nothing else.</summary>
    void Load(SpriteView view, string address)
    {
        var isRemote = address[0] == '/' || address.StartsWith("http", StringComparison.Ordinal);
        if (isRemote) _imageProcessCount++;
        Use.Download(view, address, done: isRemote ? () => _imageProcessCount-- : null);
    }

    /// <summary>A slider with a handle of the tree's own only takes the input.</summary>
    void Carry(OfferElement handle, StepSlider slider)
    {
        slider.Opacity = 0;
        handle.IsHitTestVisible = false;
        slider.Moved += Place;
        _whenLaidOut.Add(Place);

        void Place()
        {
            var share = Use.ToShare(slider.Step, slider.Steps);
            Anchored.SetAnchorMin(handle, Anchored.GetAnchorMin(handle).WithX(share));
            Anchored.SetAnchorMax(handle, Anchored.GetAnchorMax(handle).WithX(share));
        }
    }

    void AddMask(OfferElement element, MaskData options)
    {
        var (red, green, blue, alpha) = options.ChannelWeights;
        var mask = new UIAdvancedMask(_maskPicture ?? element)
        {
            flippedAlpha = options.InvertMask,
            InvertOutsides = options.InvertOutsides,
            ChannelWeights = new(red, green, blue, alpha),
        };
        _whenLaidOut.Add(() =>
        {
            List<Control> targets = [.. Maskable(element)];
            // Off only when the sole target is an element taken whole; loose parts, several
            // targets or none turn it on.
            mask.updateEveryFrame = targets is not [OfferElement];
            targets.ForEach(mask.AddTarget);
            var ground = alpha > 0 ? SKColors.Transparent : SKColors.Black;
            mask.texture = mask.Frame == element ? element.Image?.Image : MaskTextureRenderer.render(mask.Frame, ground);
            mask.Update();
        });
    }

    /// <summary>The whole element, or what is left of it beside the pictures that masks leave whole.</summary>
    static IEnumerable<Control> Maskable(OfferElement element)
    {
        // For a maskable element holding a maskable B and an unmaskable C, this gives the
        // element's own controls, B whole, and from C only what is maskable below it.
        if (IsWhole(element)) return [element];
        var own = element.IsMaskable ? element.Children.Where(part => part is not OfferElement) : [];
        return own.Concat(element.Elements.SelectMany(Maskable));

        static bool IsWhole(OfferElement element) => element.IsMaskable && element.Elements.All(IsWhole);
    }
}
