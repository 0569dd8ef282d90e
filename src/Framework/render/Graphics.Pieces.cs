namespace ruvod.vavoz.ui;

// Pictures that are put together from pieces.
public partial class Graphics
{
    /// <summary>All blocks of a picture.</summary>
    void DrawBlocks(Image image, float x, float y)
    {
        var (blockWidth, blockHeight, columns, rows) = image.Blocks;
        float width = blockWidth / image.BlockScale.X, height = blockHeight / image.BlockScale.Y;
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                DrawScaledImage(image, x + column * width, y + row * height, width, height, column * width, row * height, width, height);
    }

    /// <summary>The sprite of exactly this rectangle, or what lies in the block of its upper left corner.</summary>
    void DrawPieces(Image image, in RectF place, RectF part)
    {
        int[][] pieces;
        if (image.HasSprites)
        {
            pieces = image.GetPieces(image.FindSprite(part.X, part.Y, part.Width, part.Height));
            (part.X, part.Y) = (0, 0);
        }
        else
        {
            var (blockWidth, blockHeight, _, _) = image.Blocks;
            var (scaleX, scaleY) = image.BlockScale;
            part = new((int)(part.X * scaleX), (int)(part.Y * scaleY), (int)(part.Width * scaleX), (int)(part.Height * scaleY));
            pieces = part.X < 0 || part.Y < 0 ? [] : image.GetPieces((int)part.X / blockWidth, (int)part.Y / blockHeight);
            (part.X, part.Y) = (part.X % blockWidth, part.Y % blockHeight);
        }
        float kx = place.Width / part.Width, ky = place.Height / part.Height;
        foreach (int[] piece in pieces)
        {
            int pieceX = piece[Image.OPT_X], pieceY = piece[Image.OPT_Y];
            float left = Math.Max(part.X, pieceX), right = Math.Min(part.Right, pieceX + piece[Image.OPT_SRCW]);
            float top = Math.Max(part.Y, pieceY), bottom = Math.Min(part.Bottom, pieceY + piece[Image.OPT_SRCH]);
            if (right <= left || bottom <= top) continue;
            float x = kx * (MirrorsX ? part.Right - right : left - part.X), y = ky * (MirrorsY ? part.Bottom - bottom : top - part.Y);
            DrawPiece(image.GetPieceImage(piece), place.X, place.Y, new(x, y, kx * (right - left), ky * (bottom - top)),
                new(piece[Image.OPT_SRCX] + left - pieceX, piece[Image.OPT_SRCY] + top - pieceY, right - left, bottom - top));
        }
    }

    /// <param name="x">The place of the whole picture, about which matrices act.</param>
    /// <param name="place">Where the piece lies from there.</param>
    void DrawPiece(Image? source, float x, float y, RectF place, RectF part)
    {
        source?.CheckUse();
        if (source?.Locate(out var stored) is not { } texture) return;
        if (source.HasOptimize && !source.HasSprites)
        {
            // The numbers are pixels of the texture, whatever the picture counts as.
            float unitX = (float)source.Width / stored.Width, unitY = (float)source.Height / stored.Height;
            part = new(part.X * unitX, part.Y * unitY, part.Width * unitX, part.Height * unitY);
        }
        bool turned = CheckLocalMatrix();
        if (turned)
        {
            PushMatrix(Matrix.TranslateTemporary(place.X, place.Y));
            (place.X, place.Y) = (x, y);
        }
        else (place.X, place.Y) = (x + place.X, y + place.Y);
        DrawPart(source, texture, stored, place, part);
        if (turned) PopMatrix();
    }
}
