namespace Vell.Client;

/// <summary>Shows a picture reference: an address, a path on the picture host, or the name of our own art.</summary>
public static class UsePictures
{
    extension(Use)
    {
        /// <summary>
        /// Into a <see cref="SpriteView"/>, an <see cref="Avatar"/>, an <see cref="Image"/> or a <see cref="ParticleView"/>. A face and a
        /// <see cref="RawImageValue"/> show the default picture meanwhile. <paramref name="done"/> follows a download, also one that failed.
        /// </summary>
        public static void Download(Control target, string? picture, bool useOldTexture = true, Action? done = null, IImage? defaultPicture = null)
        {
            if (string.IsNullOrEmpty(picture)) return;
            if (picture[0] == '/') picture = Values.EndPoints?.Zelbrit + picture;
            if (target is RawImageValue && IsWanted()) return;
            target.SetValue(RawImageValue.ValueProperty, picture);
            if (target is RawImageValue or Avatar)
                Use.PutObject(target, defaultPicture ?? (useOldTexture ? General.noProfileTextureOld : General.noProfileTexture));

            if (picture == "null") return;
            if (picture == "Vell") Use.PutObject(target, General.Quonvale);
            else if (picture.StartsWith("avatar_")) FromCatalogue(again => AManager.GetAvatar(picture, null, again));
            else if (picture.StartsWith("addressable_")) FromCatalogue(again => AManager.GetAddressableSprite(picture, null, true, again));
            else RemotePictures.Load(picture, Arrive);

            bool IsWanted() => !target.IsGone && target.GetValue(RawImageValue.ValueProperty) == picture;

            void FromCatalogue(Func<Action?, IImage?> find) => Use.PutObject(target, find(() => Use.PutObject(target, IsWanted() ? find(null) : null)));

            void Arrive(IImage? image)
            {
                if (!IsWanted()) return;
                if (image is null) target.ClearValue(RawImageValue.ValueProperty); // so that asking again tries again
                Use.PutObject(target, image);
                if (target is not ParticleView) done?.Invoke();
            }
        }

        public static void PutObject(Control? target, IImage? picture)
        {
            if (picture is null || target.IsGone) return;
            switch (target)
            {
                case SpriteView view: view.Source = picture; break;
                case Avatar face: face.Source = picture; break;
                case Image image: image.Source = picture; break;
                case ParticleView particles: particles.Source = picture; break;
            }
        }
    }
}
