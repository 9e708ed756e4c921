/*
 * Lets the player browse packets by tapping cards, each of which lays its prizes under the open
 * cups, and after a purchase plays the show that hides the remaining prizes. Arrange chooses
 * between the two: a bought packet leads to ShakePickItems, the purchase state to
 * ShowPacketPrizes. ShowCover is the shared step that lifts or lowers a cup in both. IsBusy is
 * held from the start of the show until its sequence completes.
 */
namespace Vell.Client;

/// <summary>Six cups, which show the packet's prizes, close over them and shuffle. The shuffle only moves pictures: each cup keeps its number.</summary>
[ScreenAddress(OfferScreens.ShellGame)]
public sealed class ShellGameOffer : PickGameOffer
{
    const double CupPitch = 240, CupY = 140, Lifted = 150, SelectedScale = 1.06, ShuffleBeat = 0.21, CardHeight = 316;
    const int Shuffles = 10;

    readonly Anchored _productContent = new();
    /// <summary>
    /// The packet whose prizes were shown last, kept across calls of Arrange; -1 until the first
    /// one is shown.
    /// </summary>
    int _selectedProdIndexToShow = -1;

    public ShellGameOffer() : base(() => new Cup { Width = 180, Height = 200 })
    {
        Stage.ShowInPlaceOfMotto(Hint);
        Stage.Add(_productContent, new(0, -180));
    }

    protected override void Arrange(DynamicOfferResponse response)
    {
        // Puts the cups back in their row, wherever an earlier shuffle had moved them.
        foreach (var (index, box) in Boxes.Index()) box.Position = HomeOf(index);
        _productContent.DestroyChildren();
        foreach (var (index, packet) in response.Products.Index())
        {
            // Shares out 1400 units in whole numbers, with 440 as the upper limit: three packets
            // get 440 each, four get 350 - 24 = 326.
            var width = Math.Min(440, 1400 / response.Products.Count - 24);
            var card = new RandomRewardOfferPacket { Width = width, Height = CardHeight, Cursor = new(Avalonia.Input.StandardCursorType.Hand) };
            _productContent.Add(card, new((index - (response.Products.Count - 1) / 2.0) * (width + 40), 0)).SetPacket(response, index, offerSchedule, Bought);
            // Comes after SetPacket, which fills the card's picture and extras.
            LayFlat(card);
            if (state == GameState.Purchase) card.Tapped += (_, _) => ShowPacketPrizes(packet, index);
        }
        // Sounds only while no packet has been shown yet, so later rebuilds in the purchase state
        // are silent.
        if (_selectedProdIndexToShow < 0) Audio.PlayOneShot(Audio.Clip("swipe_in"));

        var bought = response.Products.FindIndex(packet => packet.Id == Bought);
        if (bought >= 0)
        {
            Select(bought);
            ShakePickItems(response.Products[bought]);
        }
        else if (state == GameState.Purchase)
        {
            // Starts with the middle packet, index 1 of 3, and later returns to the remembered
            // one, capped in case the list has become shorter.
            var shown = _selectedProdIndexToShow < 0 ? response.Products.Count / 2 : Math.Min(_selectedProdIndexToShow, response.Products.Count - 1);
            ShowPacketPrizes(response.Products[shown], shown);
        }
    }

    /// <summary>An open cup is lifted out of the way, and shrinks.</summary>
    protected override void ShowCover(PickBox box, bool isOpen)
    {
        box.Cover.KillTweens();
        box.Cover.MoveYTo(isOpen ? Lifted : 0, 0.3);
        box.Cover.ScaleTo(isOpen ? 0.45 : 1, 0.3);
        box.Cover.TurnTo(isOpen ? -14 : 0, 0.3);
    }

    /// <summary>Without its picture, and with the key to its contents beside them.</summary>
    static void LayFlat(PacketCard card)
    {
        card.Art.IsVisible = false;
        card.ExtrasWell.Height = 92;
        card.Info.VerticalAlignment = Avalonia.Layout.VerticalAlignment.Bottom;
        card.Info.Margin = new(0, 0, 30, 122);
    }

    /// <summary>
    /// Centres the row on x = 0: with six cups, cup 0 stands at -2.5 × 240 = -600 and cup 5 at 600.
    /// </summary>
    static Point HomeOf(int box) => new((box - (BoxCount - 1) / 2.0) * CupPitch, CupY);

    static IEnumerable<SideProductResponse> PrizesOf(DynamicProduct packet) =>
        packet.SideProducts.Where(side => side.ProcessType == SideProductProcessType.OfferIn);

    void Select(int packet)
    {
        foreach (var (index, card) in _productContent.Children.Cast<PacketCard>().Index())
        {
            card.ScaleTo(index == packet ? SelectedScale : 0.94, 0.5);
            card.Opacity = index == packet ? 1 : 0.75;
        }
    }

    void ShowPacketPrizes(DynamicProduct packet, int index)
    {
        Audio.PlayOneShot(Audio.Clip("card_flip"));
        // Remembers the index as well as marking the card, so that the next Arrange shows the same
        // packet.
        Select(_selectedProdIndexToShow = index);
        foreach (var (place, box) in Boxes.Index())
        {
            // Cups beyond the number of prizes get null: they are emptied and stay closed.
            var prize = PrizesOf(packet).ElementAtOrDefault(place);
            box.Lay(prize is null ? null : RandomPrizeItem.Of(prize.Type, prize.Model, offerSchedule.EventId));
            ShowCover(box, isOpen: prize is not null);
        }
    }

    void ShakePickItems(DynamicProduct packet)
    {
        var closed = Enumerable.Range(0, BoxCount).Where(IsClosed).ToArray();
        // Models are compared as JSON, hence by content and not by reference. Collectable entries
        // are left out, so they strike no prize off the list.
        var opened = Entries.Where(entry => entry.Id != OfferRandomWinType.Collectable).Select(entry => Use.ToJson(entry.Value?.Model)).ToList();
        var prizes = PrizesOf(packet).Where(prize => !opened.Contains(Use.ToJson(prize.Model)));
        IsBusy = true;
        Hint.TranslationName = "OfferGames/Pick/Watch";

        var show = Stage.Sequence().Call(2.9, () => Audio.PlayOneShot(Audio.Clip("swoosh")));
        // Zip stops at the shorter list, so a closed cup without a remaining prize stays shut
        // during the show.
        foreach (var (turn, (box, prize)) in closed.Select(index => Boxes[index]).Zip(prizes).Index())
        {
            // Declared inside the loop, so each cup's later steps shrink the view that its own
            // first step laid.
            RandomPrizeItem? view = null;
            // Times count from the start of the sequence: cups open 0.1 s apart from 3 s on, the
            // prizes shrink at 6 s, and at 6.5 s the cups are emptied and closed, before the
            // shuffle begins at 7 s.
            show.Call(3 + 0.1 * turn, () =>
            {
                ShowCover(box, isOpen: true);
                view = box.Lay(RandomPrizeItem.Of(prize.Type, prize.Model, offerSchedule.EventId));
                view?.ScaleTo(0.9, 1).From(0);
            }).Call(6, () => view?.ScaleTo(0.3, 0.5)).Call(6.5, () =>
            {
                box.Lay(null);
                ShowCover(box, isOpen: false);
                box.Add(ParticlePresets.Flash()).PlayOnce();
            });
        }
        show.Call(7, () => Audio.PlayOneShot(Audio.Clip("card_shuffle")));
        for (var beat = 0; beat <= Shuffles; beat++)
        {
            // Only the places of closed cups are dealt out, so opened ones stay put. The last beat
            // sends every closed cup to its own place, which keeps pictures and numbers in step
            // for picking.
            var places = beat == Shuffles ? closed : [.. closed.Shuffle()];
            // Each move takes 0.2 s and beats are 0.21 s apart, so a cup arrives before its next
            // move starts. The last beat begins at 7 + 10 × 0.21 = 9.1 s.
            foreach (var (box, place) in closed.Zip(places)) show.Insert(7 + beat * ShuffleBeat, Boxes[box].MoveTo(HomeOf(place), 0.2).Ease(Ease.InOutQuad));
        }
        show.OnComplete(() =>
        {
            IsBusy = false;
            WriteHint();
        });
    }
}
